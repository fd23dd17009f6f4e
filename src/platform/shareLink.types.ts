export type SharedLink = {
  /** May still be on its way; where nothing comes, nothing is shared. */
  url: Promise<string | undefined>;
  /** Of the phone's share sheet. */
  title: string;
  /** What stands before the link there. */
  message?: string;
};

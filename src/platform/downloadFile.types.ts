export type FileToDownload = {
  url: string;
  headers: Record<string, string>;
  /** The file's own name. */
  name: string;
  mimeType: string;
};

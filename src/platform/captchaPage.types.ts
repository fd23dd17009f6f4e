export type CaptchaPageProps = {
  /** The key that the server hands out for its captcha. */
  siteKey: string;
  /** The site that the key belongs to. */
  host: string;
  onMessage: (text: string) => void;
};

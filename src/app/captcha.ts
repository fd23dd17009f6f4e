const noHost = async () => '';

/** A token for one protected call, or an empty text. The captcha host in the root tree binds it while it is drawn. */
export let getCaptchaToken: () => Promise<string> = noHost;

export const bindCaptcha = (getToken: () => Promise<string> = noHost) => {
  getCaptchaToken = getToken;
};

/** As the browser reads the address; of what is none it gives a bare colon. */
const getProtocol = (url: string) => Object.assign(document.createElement('a'), { href: url }).protocol;

const isPage = (url: string) => ['http:', 'https:'].includes(getProtocol(url));
/** They belong to other programs, for which a new tab would stay empty. */
const isCallOrLetter = (url: string) => ['tel:', 'mailto:'].includes(getProtocol(url));

/** Opens an address outside the app: a page in a new tab, a call or a letter. One of another kind could be a script. */
export const openUrl = (url: string) => {
  if (isPage(url)) window.open(url, '_blank', 'noopener');
  else if (isCallOrLetter(url)) location.assign(url);
  else console.error('Адрес не открывается:', url);
};

/**
 * Opens an address that is still to come, if it does. A browser lets a page open tabs at a press only: the tab opens at
 * once, and waits for its address.
 */
export const openUrlWhenKnown = async (getUrl: () => Promise<string | undefined>) => {
  const tab = window.open('', '_blank');
  // The page that comes there must not reach this one.
  if (tab) tab.opener = null;
  const url = await getUrl();
  if (tab && url && isPage(url)) tab.location.replace(url);
  else {
    tab?.close();
    if (url) openUrl(url);
  }
};

/** A browser starts to drag a pressed link away, instead of selecting its text. */
const letSelect = (link: HTMLElement | null) => {
  if (link) link.draggable = false;
};

/** Props that make a touchable the link to such an address, with all that a browser offers for links. */
export const linkTo = (url: string): object => ({
  role: 'link',
  href: isPage(url) || isCallOrLetter(url) ? url : undefined,
  hrefAttrs: isPage(url) ? { target: '_blank', rel: 'noopener' } : undefined,
  ref: letSelect,
});

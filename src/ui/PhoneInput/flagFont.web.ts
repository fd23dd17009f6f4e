const STYLE_ID = 'dovrelaPhoneinputFlags';

/** Windows has no pictures for flags; the page brings a font with them. */
export const flagFont = (): string | undefined => {
  if (!navigator.userAgent.includes('Win')) return undefined;
  if (!document.getElementById(STYLE_ID)) {
    const style = document.createElement('style');
    style.id = STYLE_ID;
    style.textContent =
      "@font-face { font-family: 'TwemojiMozilla'; src: url('/css/TwemojiMozilla.woff2') format('woff2'); }";
    document.head.append(style);
  }
  return 'TwemojiMozilla';
};

const STYLE_ID = 'dovrelaPhoneinputFlags';

/** Windows has no pictures for flags, and other systems may lack them: then the page's own font is fetched. */
export const flagFont = () => {
  if (!document.getElementById(STYLE_ID)) {
    const style = document.createElement('style');
    style.id = STYLE_ID;
    style.textContent =
      "@font-face { font-family: 'TwemojiMozilla'; src: url('/css/TwemojiMozilla.woff2') format('woff2'); }";
    document.head.append(style);
  }
  const own = 'TwemojiMozilla';
  return navigator.userAgent.includes('Win') ? own : `Apple Color Emoji, Noto Color Emoji, ${own}`;
};

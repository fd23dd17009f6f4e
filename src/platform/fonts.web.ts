const files = import.meta.glob<string>(
  [
    '../../node_modules/@fontsource/roboto/files/roboto-{latin,cyrillic,latin-ext}-{100,300,400,500,700,900}-normal.woff2',
    '../../node_modules/@fontsource/roboto-condensed/files/roboto-condensed-{latin,cyrillic,latin-ext}-{300,400,700}-normal.woff2',
  ],
  { query: '?url', import: 'default', eager: true },
);

/** Of two faces that hold a character the later one counts, so the widest range comes first. */
const ranges = { latin: 'U+0-10FFFF', cyrillic: 'U+0400-04FF, U+2116', 'latin-ext': 'U+20BD' };

const describe = (path: string, url: string, subset: string, range: string) => {
  const [, condensed, name, weight] = path.match(/roboto(-condensed)?-(latin|cyrillic|latin-ext)-(\d+)-normal/) ?? [];
  if (name !== subset) return '';
  const family = condensed ? 'Roboto Condensed' : 'Roboto';
  return `@font-face{font-family:"${family}";font-weight:${weight};src:url(${url});unicode-range:${range};font-display:swap}`;
};

// Makes the fonts known to the page, all by one style sheet, which is much quicker than one after the other. The browser
// fetches only the files whose characters it draws.
const style = document.createElement('style');
style.textContent = Object.entries(ranges)
  .flatMap(([subset, range]) => Object.entries(files).map(([path, url]) => describe(path, url, subset, range)))
  .join('');
document.head.append(style);

/** Tells when text may be drawn: at once, since the browser changes to a font when it has arrived. */
export const useFonts = () => true;

const files = import.meta.glob<string>(
  [
    '../../node_modules/@fontsource/roboto/files/roboto-{latin,cyrillic,latin-ext}-{100,300,400,500,700,900}-normal.woff2',
    '../../node_modules/@fontsource/roboto-condensed/files/roboto-condensed-{latin,cyrillic,latin-ext}-{300,400,700}-normal.woff2',
  ],
  { query: '?url', import: 'default', eager: true },
);

/** Of two faces that hold a character the later one counts, so the widest range comes first. */
const ranges = { latin: 'U+0-10FFFF', cyrillic: 'U+0400-04FF, U+2116', 'latin-ext': 'U+20BD' };

/** Makes the fonts known to the page. The browser fetches only the files whose characters it draws. */
export const loadFonts = async () => {
  for (const [subset, unicodeRange] of Object.entries(ranges)) {
    for (const [path, url] of Object.entries(files)) {
      const [, condensed, name, weight] =
        path.match(/roboto(-condensed)?-(latin|cyrillic|latin-ext)-(\d+)-normal/) ?? [];
      if (name !== subset) continue;
      const family = condensed ? 'Roboto Condensed' : 'Roboto';
      document.fonts.add(new FontFace(family, `url(${url})`, { weight, unicodeRange, display: 'swap' }));
    }
  }
};

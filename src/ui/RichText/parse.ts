/** A text, or one of the few elements that shape a text. All other elements are gone, and all attributes but a link's `href`. */
export type RichNode = string | { name: string; children: RichNode[]; href?: string };

export type RichElement = Exclude<RichNode, string>;

const LISTS = ['ul', 'ol'];
/** They hold text and end where the next block begins, closed or not. */
const PARAGRAPHS = ['p', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6'];
const BLOCKS = new Set([...PARAGRAPHS, ...LISTS, 'li', 'div', 'blockquote']);
const FRAGMENTS = new Set(['b', 'strong', 'i', 'em', 'u', 'ins', 's', 'strike', 'del']);

export const isBlock = (node: RichNode): node is RichElement => typeof node !== 'string' && BLOCKS.has(node.name);

/** What stands between two blocks is a paragraph of its own. */
export const toParagraphs = (nodes: RichNode[]) => {
  const paragraphs: (RichElement | RichNode[])[] = [];
  for (const node of nodes) {
    const last = paragraphs.at(-1);
    if (isBlock(node)) paragraphs.push(node);
    else if (Array.isArray(last)) last.push(node);
    else paragraphs.push([node]);
  }
  return paragraphs;
};

/** Their content is no text for people. */
const HIDDEN =
  /<(script|style|template|title|textarea|noscript|iframe|object|svg|math)\b[^>]*>.*?<\/\1\s*>|<!--.*?-->/gis;
const TAG = /<(\/?)([a-z][a-z0-9]*)\b([^>]*)>/gi;
const HREF = /\shref\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/i;
const ENTITY = /&(?:#x([0-9a-f]+)|#(\d+)|([a-z]+));/gi;

const NAMED: { [name in string]?: string } = {
  ...{
    amp: '&',
    lt: '<',
    gt: '>',
    quot: '"',
    apos: "'",
    nbsp: '\u00a0',
    ensp: ' ',
    emsp: ' ',
    thinsp: ' ',
    shy: '\u00ad',
  },
  ...{ laquo: '«', raquo: '»', ldquo: '“', rdquo: '”', bdquo: '„', lsquo: '‘', rsquo: '’', sbquo: '‚' },
  ...{ ndash: '–', mdash: '—', minus: '−', hellip: '…', bull: '•', middot: '·', times: '×', deg: '°', sect: '§' },
  ...{ copy: '©', reg: '®', trade: '™', plusmn: '±', frac12: '½', euro: '€', larr: '←', rarr: '→' },
};

const LAST_CHARACTER = 0x10ffff;

/** Each level is drawn within the one before: thousands of them would end the page. */
const DEEPEST = 30;

/** Phones have nothing that knows these. */
const decode = (text: string) =>
  text.replace(ENTITY, (written, hexadecimal?: string, decimal?: string, name?: string) => {
    if (name) return NAMED[name] ?? written;
    const code = hexadecimal ? Number.parseInt(hexadecimal, 16) : Number(decimal);
    return code > 0 && code <= LAST_CHARACTER ? String.fromCodePoint(code) : written;
  });

const readHref = (attributes: string) => {
  const [, ...quotings] = attributes.match(HREF) ?? [];
  return decode(quotings.find(Boolean) ?? '').trim();
};

/**
 * Reads foreign HTML: what is on the list of elements above shapes the text, whatever else is there only leaves its
 * text. Spaces and line ends count as one space, as in a browser.
 */
export const parseRichText = (html: string): RichNode[] => {
  const root: RichElement = { name: '', children: [] };
  let open = [root];
  let isAfterSpace = true;
  const top = () => open.at(-1) ?? root;
  const lastOpen = (name: string) => open.map((element) => element.name).lastIndexOf(name);
  const closeFrom = (position: number) => {
    if (position > 0) open = open.slice(0, position);
  };

  const addText = (written: string) => {
    const spaced = written.replace(/[ \t\r\n\f]+/g, ' ');
    const text = isAfterSpace ? spaced.replace(/^ /, '') : spaced;
    if (!text) return;
    isAfterSpace = text.endsWith(' ');
    top().children.push(decode(text));
  };

  const add = (element: RichElement) => {
    top().children.push(element);
    open.push(element);
  };

  const begin = (name: string, attributes: string) => {
    if (name === 'br') {
      top().children.push('\n');
      isAfterSpace = true;
      return;
    }
    if (open.length > DEEPEST) return;
    const href = name === 'a' && readHref(attributes);
    if (href) return add({ name, children: [], href });
    if (BLOCKS.has(name)) {
      isAfterSpace = true;
      closeFrom(open.findIndex((element) => PARAGRAPHS.includes(element.name) || FRAGMENTS.has(element.name)));
      if (name === 'li' && lastOpen('li') > Math.max(...LISTS.map(lastOpen))) closeFrom(lastOpen('li'));
    } else if (!FRAGMENTS.has(name)) return;
    add({ name, children: [] });
  };

  const end = (name: string) => {
    if (BLOCKS.has(name)) isAfterSpace = true;
    closeFrom(lastOpen(name));
  };

  const visible = html.replace(HIDDEN, '');
  let position = 0;
  for (const { 0: tag, 1: slash, 2: name = '', 3: attributes = '', index } of visible.matchAll(TAG)) {
    addText(visible.slice(position, index));
    position = index + tag.length;
    if (slash) end(name.toLowerCase());
    else begin(name.toLowerCase(), attributes);
  }
  addText(visible.slice(position));
  return root.children;
};

import { parseRichText, type RichNode, toParagraphs } from '../../ui/RichText/parse';

const escapes: { [character in string]?: string } = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

const element = (name: string, content: string) => `<${name}>${content}</${name}>`;

const writeFragment = (node: RichNode): string => {
  if (typeof node === 'string') return node.replace(/[&<>]/g, (character) => escapes[character] ?? character);
  const content = node.children.map(writeFragment).join('');
  return node.name === 'a' ? content : element(node.name, content);
};

/** What stands between the breaks, each time with the emphasis that reaches over them. */
const splitAtBreaks = (nodes: RichNode[]) => {
  const lines: RichNode[][] = [[]];
  for (const node of nodes) {
    const [first = [], ...others]: RichNode[][] =
      typeof node === 'string'
        ? node.split('\n').map((text) => (text ? [text] : []))
        : splitAtBreaks(node.children).map((children) => (children.length ? [{ ...node, children }] : []));
    lines.at(-1)?.push(...first);
    lines.push(...others);
  }
  return lines;
};

/**
 * The editors know no breaks within a paragraph: a browser's makes a blank line of each, an iPhone's glues the words
 * beside it together. So each line becomes a paragraph, and a blank one a break that stands alone.
 */
const writeLines = (nodes: RichNode[], name?: string) => {
  const lines = splitAtBreaks(nodes);
  if (lines.length === 1) {
    const content = nodes.map(writeFragment).join('');
    return name ? element(name, content) : content;
  }
  // The last break ends its line and begins none.
  if (!lines.at(-1)?.length) lines.pop();
  return lines.map((line) => (line.length ? element(name ?? 'p', line.map(writeFragment).join('')) : '<br>')).join('');
};

const writeBlocks = (nodes: RichNode[]): string =>
  toParagraphs(nodes)
    .map((paragraph) => {
      if (Array.isArray(paragraph)) return writeLines(paragraph);
      const { name, children } = paragraph;
      return /^(p|h\d)$/.test(name) ? writeLines(children, name) : element(name, writeBlocks(children));
    })
    .join('');

/** Leaves of foreign HTML only the elements that shape a text, without attributes. Links become text, blank lines stay. */
export const toTextHtml = (html: string) => writeBlocks(parseRichText(html));

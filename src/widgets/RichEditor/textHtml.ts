import { parseRichText, type RichNode } from '../../ui/RichText/parse';

const escapes: { [character in string]?: string } = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '\n': '<br>' };

const write = (node: RichNode): string => {
  if (typeof node === 'string') return node.replace(/[&<>\n]/g, (character) => escapes[character] ?? character);
  const content = node.children.map(write).join('');
  return node.name === 'a' ? content : `<${node.name}>${content}</${node.name}>`;
};

/** Leaves of foreign HTML only the elements that shape a text, without attributes. Links become text, blank lines stay. */
export const toTextHtml = (html: string) => parseRichText(html).map(write).join('');

import { parseRichText, type RichNode } from '../../ui/RichText/parse';

const escapes: { [character in string]?: string } = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '\n': '<br>' };

const write = (node: RichNode): string =>
  typeof node === 'string'
    ? node.replace(/[&<>\n]/g, (character) => escapes[character] ?? character)
    : `<${node.name}>${node.children.map(write).join('')}</${node.name}>`;

/** Of foreign HTML only the elements that shape a text, without their attributes. Blank lines stay. */
export const toTextHtml = (html: string) => parseRichText(html).map(write).join('');

import { toTextHtml } from './textHtml';

/** Safari writes a space beside another element as one that doesn't break. One after a number may be meant so. */
const breakSpaces = (html: string) =>
  html.replace(/([\d№]?)&nbsp;/g, (written, number: string) => (number ? written : ' '));

/** Word processors write the shape of a text as styles, and wrap what isn't bold in a <b> that says so. */
const writeWithPlainElements = (html: string) => {
  const { body } = new DOMParser().parseFromString(html, 'text/html');
  for (const element of body.querySelectorAll<HTMLElement>('[style]')) {
    const { fontWeight, fontStyle, textDecorationLine } = element.style;
    const isBold = fontWeight === 'bold' || Number(fontWeight) >= 600;
    if (element.matches('b, strong') && fontWeight && !isBold) {
      element.replaceWith(...element.childNodes);
      continue;
    }
    const names = [
      isBold && 'b',
      fontStyle === 'italic' && 'i',
      textDecorationLine.includes('underline') && 'u',
      textDecorationLine.includes('line-through') && 's',
    ];
    for (const name of names) {
      if (!name) continue;
      const shaped = document.createElement(name);
      shaped.append(...element.childNodes);
      element.append(shaped);
    }
  }
  for (const space of body.querySelectorAll('.Apple-converted-space')) space.replaceWith(' ');
  // Of a table the lines stay, and what is in its cells stays apart.
  for (const cell of body.querySelectorAll('td, th')) cell.after(' ');
  for (const row of body.querySelectorAll('tr')) {
    const line = document.createElement('div');
    line.append(...row.childNodes);
    row.replaceWith(line);
  }
  return breakSpaces(body.innerHTML);
};

/** Leaves of what is pasted only the text and the shape that the editor keeps: no colours, links or pictures. */
export const cleanPasted = (event: ClipboardEvent) => {
  const text = event.clipboardData?.getData('text/plain');
  const html = toTextHtml(writeWithPlainElements(event.clipboardData?.getData('text/html') ?? ''));
  if (!text && !html) {
    event.preventDefault();
    event.stopPropagation();
    return;
  }
  const clean = new DataTransfer();
  if (text) clean.setData('text/plain', text);
  if (html) clean.setData('text/html', html);
  // A clipboard can't be written to while it is read.
  Object.defineProperty(event, 'clipboardData', { value: clean });
};

/** People leave out the dots of "ё" and hyphens, and phones' keyboards add a capital and a blank. */
export const toPlainName = (text: string) =>
  text
    .toLowerCase()
    .replaceAll('ё', 'е')
    .replace(/[\s-]+/g, ' ')
    .trim();

/** Whether a name holds what was typed. An empty search finds every name. */
export const nameMatches = (name: string, typed: string) => toPlainName(name).includes(toPlainName(typed));

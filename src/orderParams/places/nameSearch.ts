const normalize = (text: string) => text.toLowerCase().trim();

/** Whether a name holds what was typed, whatever the letter case. An empty search finds every name. */
export const nameMatches = (name: string, searchTerm: string) => normalize(name).includes(normalize(searchTerm));

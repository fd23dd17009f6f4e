/** Phones draw flags in their own font. */
export const flagFont = (): string | undefined => undefined;

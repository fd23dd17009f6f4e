/** Only a page can start itself again. */
export const restart: (() => void) | undefined = undefined;

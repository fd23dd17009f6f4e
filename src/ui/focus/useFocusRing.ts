export type FocusRing = 'control' | 'field' | 'invalid field';

/** On phones the system itself shows the focus. */
export const useFocusRing = (_around: FocusRing): object => ({});

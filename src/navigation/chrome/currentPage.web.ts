/** Tells a screen reader that a button of the menu leads to where one is. */
export const currentPage = (isCurrent: boolean): object => (isCurrent ? { 'aria-current': 'page' } : {});

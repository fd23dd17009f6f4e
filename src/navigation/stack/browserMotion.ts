/** On phones the app itself moves its pages. */
export const hasBrowserMovedPage = () => false;

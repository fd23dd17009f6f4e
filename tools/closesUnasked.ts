/** The page would close at once: the browser sees nothing in it that could get lost. */
export const closesUnasked = () => window.dispatchEvent(new Event('beforeunload', { cancelable: true }));

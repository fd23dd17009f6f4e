/** Starts the page again at its address, with the scripts that the server has now. */
export const restart: (() => void) | undefined = () => location.reload();

/**
 * Browsers write a file's name themselves, so their form serves unchanged.
 */
export const createForm = () => new FormData();

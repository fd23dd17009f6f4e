/** A file's name as browsers write it in a form. */
export const toFormName = (name: string) => name.replace(/["\r\n/]/g, encodeURIComponent);

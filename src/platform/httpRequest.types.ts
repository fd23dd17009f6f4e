/** A file and the other fields of its form. */
export type Upload = {
  name: string;
  /** Where the file lies. */
  path: string;
  mime: string;
  fieldName: string;
  fields: Record<string, string>;
};

/** The part of the browser's request that the app uses. The events are given to, never called by, who sends one. */
export type HttpRequest = Pick<
  XMLHttpRequest,
  | 'open'
  | 'setRequestHeader'
  | 'send'
  | 'abort'
  | 'timeout'
  | 'status'
  | 'statusText'
  | 'responseText'
  | 'getResponseHeader'
  | 'getAllResponseHeaders'
> & {
  upload: { onprogress: ((event: never) => void) | null };
  onload: ((event: never) => void) | null;
  onerror: ((event: never) => void) | null;
  ontimeout: ((event: never) => void) | null;
};

/** A file that the user has chosen on the device. */
export type PickedFile = {
  name: string;
  mimeType: string;
  /** In bytes. */
  size: number;
  /** A local address that can be shown as a picture. */
  imagePreview: string;
  /** In pixels, for pictures whose size is known. */
  imageSize?: { width: number; height: number };
  /** What an upload sends: the browser's own file object, or on phones where the file lies. */
  file: File | { name?: string; mime?: string; path?: string };
};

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

type GalleryOptions = {
  /** Without it both. */
  mediaType?: 'photo' | 'video';
  maxFiles?: number;
  /** By default where more than one file is allowed. */
  multiple?: boolean;
  /** How an iPhone stores the video anew; without it the video comes as it was taken. */
  compressVideoPreset?: 'HighestQuality';
};

/** Each gives at least one file, in the order chosen, and fails when the user picks none. */
export type FilePickerCalls = {
  openImageOrVideoPicker: (options: GalleryOptions) => Promise<PickedFile[]>;
  openCamera: (options: object) => Promise<PickedFile[]>;
  /** Documents of any type. */
  openDocumentPicker: () => Promise<PickedFile[]>;
  /** The browser's own dialog; `accept` is its filter of types. Phones have none and offer their documents. */
  openDocumentPickerWeb: (options: { accept?: string; maxFiles?: number }) => Promise<PickedFile[]>;
};

export class NothingPickedError extends Error {
  override name = 'NothingPickedError';

  constructor() {
    super('Файл не выбран');
  }
}

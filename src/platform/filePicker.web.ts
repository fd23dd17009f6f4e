import { plainAlert } from './alert';
import { type FilePickerCalls, NothingPickedError, type PickedFile } from './filePicker.types';

export type { PickedFile } from './filePicker.types';

type DialogOptions = { accept?: string; maxFiles?: number; multiple?: boolean; capture?: string };

/** A picture that this browser cannot show has no size that it could tell. */
const sizeOfImage = async (address: string) => {
  const image = new Image();
  image.src = address;
  try {
    await image.decode();
  } catch {
    return undefined;
  }
  return { width: image.naturalWidth, height: image.naturalHeight };
};

const toPickedFile = async (file: File): Promise<PickedFile> => {
  // Given back with the page: any screen may go on showing the file.
  const imagePreview = URL.createObjectURL(file);
  return {
    name: file.name,
    mimeType: file.type,
    size: file.size,
    imagePreview,
    imageSize: file.type.startsWith('image') ? await sizeOfImage(imagePreview) : undefined,
    file,
  };
};

const chooseFiles = ({ accept = '', multiple = false, capture }: DialogOptions) =>
  new Promise<File[]>((resolve, reject) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    input.multiple = multiple;
    if (capture) input.setAttribute('capture', capture);
    input.hidden = true;
    const end = () => {
      input.remove();
      if (input.files?.length) resolve([...input.files]);
      else reject(new NothingPickedError());
    };
    input.onchange = end;
    input.oncancel = end;
    // Some browsers forget a field that is on no page, and tell nothing of the choice.
    document.body.append(input);
    input.click();
  });

/** A browser knows no limit of files: those beyond it are left out, which is said. */
const openDialog = async ({ maxFiles = Infinity, multiple = maxFiles > 1, ...options }: DialogOptions) => {
  const files = await chooseFiles({ ...options, multiple });
  if (files.length > maxFiles) {
    plainAlert({ message: `Добавлены первые ${maxFiles} из ${files.length} файлов: больше за один раз нельзя.` });
  }
  return Promise.all(files.slice(0, maxFiles).map(toPickedFile));
};

const IMAGES = 'image/*';
const VIDEOS = 'video/*';

export const FilePicker: FilePickerCalls = {
  openImageOrVideoPicker: ({ mediaType, ...options }) => {
    const accept = { photo: IMAGES, video: VIDEOS };
    return openDialog({ accept: mediaType ? accept[mediaType] : `${IMAGES},${VIDEOS}`, ...options });
  },
  // Where there is no camera to open, the browser offers its files.
  openCamera: () => openDialog({ accept: IMAGES, maxFiles: 1, capture: 'environment' }),
  openDocumentPicker: () => openDialog({}),
  openDocumentPickerWeb: openDialog,
};

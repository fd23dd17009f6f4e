import { getDocumentAsync } from 'expo-document-picker';
import {
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  type MediaType,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  VideoExportPreset,
} from 'expo-image-picker';
import { Image, Linking } from 'react-native';
import { plainAlert } from './alert';
import { type FilePickerCalls, NothingPickedError, type PickedFile } from './filePicker.types';

export type { PickedFile } from './filePicker.types';

const MEDIA_TYPES: Record<'photo' | 'video', MediaType> = { photo: 'images', video: 'videos' };

type Found = Pick<PickedFile, 'mimeType' | 'imageSize'> & { uri: string; name?: string | null; size?: number };

const toPickedFile = ({ uri, name, mimeType, size = 0, imageSize }: Found): PickedFile => {
  const knownName = name || uri.split('/').at(-1) || 'file';
  return {
    name: knownName,
    mimeType,
    size,
    imagePreview: uri,
    imageSize,
    file: { name: knownName, mime: mimeType, path: uri },
  };
};

const fromGallery = ({ uri, fileName, fileSize, mimeType, type, width, height }: ImagePickerAsset) => {
  const isVideo = type === 'video';
  return toPickedFile({
    uri,
    name: fileName,
    size: fileSize,
    mimeType: mimeType ?? (isVideo ? 'video/mp4' : 'image/jpeg'),
    imageSize: !isVideo && width && height ? { width, height } : undefined,
  });
};

const pickedIn = ({ assets }: ImagePickerResult) => {
  if (!assets?.length) throw new NothingPickedError();
  return assets.map(fromGallery);
};

const sizeOfImage = (uri: string) => Image.getSize(uri).catch(() => undefined);

const openDocumentPicker = async () => {
  const { assets } = await getDocumentAsync({ multiple: true });
  if (!assets?.length) throw new NothingPickedError();
  return Promise.all(
    assets.map(async ({ uri, name, size, mimeType = 'application/octet-stream' }) =>
      toPickedFile({
        uri,
        name,
        size,
        mimeType,
        imageSize: mimeType.startsWith('image') ? await sizeOfImage(uri) : undefined,
      }),
    ),
  );
};

/** Once refused, the system asks no more: only its settings help. */
const askForCamera = async () => {
  const { granted, canAskAgain } = await requestCameraPermissionsAsync();
  if (granted) return;
  if (!canAskAgain) {
    plainAlert({
      title: 'Нет доступа к камере',
      message: 'Разрешите его приложению в настройках телефона.',
      buttons: [{ text: 'Отмена' }, { text: 'Настройки', onPress: () => void Linking.openSettings() }],
    });
  }
  throw new NothingPickedError();
};

export const FilePicker: FilePickerCalls = {
  openImageOrVideoPicker: async ({ mediaType, maxFiles = 0, multiple = maxFiles !== 1, compressVideoPreset }) =>
    pickedIn(
      await launchImageLibraryAsync({
        mediaTypes: mediaType ? MEDIA_TYPES[mediaType] : ['images', 'videos'],
        allowsMultipleSelection: multiple,
        selectionLimit: maxFiles,
        orderedSelection: true,
        // An iPhone's own picture format is refused by the server and unknown to many readers.
        preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
        videoExportPreset: compressVideoPreset && VideoExportPreset[compressVideoPreset],
        shouldDownloadFromNetwork: true,
      }),
    ),
  openCamera: async () => {
    await askForCamera();
    return pickedIn(await launchCameraAsync({ mediaTypes: ['images'] }));
  },
  openDocumentPicker,
  openDocumentPickerWeb: openDocumentPicker,
};

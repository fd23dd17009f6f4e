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
import { Image, Linking, Platform } from 'react-native';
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

const pickedIn = (assets: ImagePickerResult['assets'] | undefined) => {
  if (!assets?.length) throw new NothingPickedError();
  return assets.map(fromGallery);
};

const SERVER_FORMATS = ['image/jpeg', 'image/png'];

/** Written anew, a photo is a JPEG or PNG, but Android goes on calling it what it was before. */
const asWritten = (photo: ImagePickerAsset): ImagePickerAsset => {
  const { mimeType, fileName } = photo;
  if (!mimeType || SERVER_FORMATS.includes(mimeType)) return photo;
  return { ...photo, mimeType: 'image/jpeg', fileName: fileName?.replace(/(\.[^.]*)?$/, '.jpg') };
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
  openImageOrVideoPicker: async ({ mediaType, maxFiles = 0, multiple = maxFiles !== 1, compressVideoPreset }) => {
    // Where a photo is asked for, the server takes few formats. Android converts any to them where a quality is given.
    const convert = Platform.OS === 'android' && mediaType === 'photo';
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: mediaType ? MEDIA_TYPES[mediaType] : ['images', 'videos'],
      allowsMultipleSelection: multiple,
      selectionLimit: maxFiles,
      orderedSelection: true,
      quality: convert ? 0.95 : 1,
      // An iPhone's own picture format is refused by the server and unknown to many readers.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
      videoExportPreset: compressVideoPreset && VideoExportPreset[compressVideoPreset],
      shouldDownloadFromNetwork: true,
    });
    return pickedIn(convert ? assets?.map(asWritten) : assets);
  },
  openCamera: async () => {
    await askForCamera();
    const { assets } = await launchCameraAsync({ mediaTypes: ['images'] });
    return pickedIn(assets);
  },
  openDocumentPicker,
  openDocumentPickerWeb: openDocumentPicker,
};

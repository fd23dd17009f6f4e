import { documentDirectory, downloadAsync, getContentUriAsync } from 'expo-file-system/legacy';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import type { FileToDownload } from './downloadFile.types';
import { getFileEnding } from './fileEnding';

const MAY_READ = 1;

/** An iPhone offers what opens a file in its sharing panel; so does Android where nothing opens it at once. */
const openFile = async (path: string, mimeType: string) => {
  if (Platform.OS === 'android') {
    const data = await getContentUriAsync(path);
    try {
      await startActivityAsync('android.intent.action.VIEW', { data, type: mimeType, flags: MAY_READ });
      return;
    } catch (error) {
      console.warn('Нет приложения, которое открывает файл', error);
    }
  }
  await shareAsync(path, { mimeType });
};

const beingWritten = new Set<string>();

/** The next download with the ending takes the place of the last one, unless that one is still under way. */
const freePath = (ending: string) => {
  for (let number = 1; ; number += 1) {
    const name = number === 1 ? 'temporaryfile' : `temporaryfile-${number}`;
    const path = `${documentDirectory}${name}${ending && `.${ending}`}`;
    if (!beingWritten.has(path)) return path;
  }
};

/** Downloads a file and asks the phone to open it. Fails when the file didn't come. */
export const downloadFile = async ({ url, headers, name, mimeType }: FileToDownload) => {
  const path = freePath(getFileEnding(name, mimeType));
  beingWritten.add(path);
  try {
    const { status } = await downloadAsync(url, path, { headers });
    if (status < 200 || status > 299) throw new Error(`Файл не загружен. Status code: ${status}`);
  } finally {
    beingWritten.delete(path);
  }
  // It ends when the person leaves the viewer.
  openFile(path, mimeType).catch((error) => console.error(error));
};

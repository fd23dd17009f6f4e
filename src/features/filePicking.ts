import { Platform } from 'react-native';
import { FilePicker, type PickedFile } from '../platform/filePicker';
import { NothingPickedError } from '../platform/filePicker.types';
import { tellFailedPress } from '../services';

type Picking = {
  /** Opens or closes the menu that asks where a file comes from. */
  setMenu: (attachDocumentMenuVisibility: boolean) => void;
  pickFromDisk: () => Promise<PickedFile[]>;
  /** Called before files are chosen; tells afterwards whether anybody still waits for them. */
  watch: () => () => boolean;
  take: (files: PickedFile[]) => void;
};

/** The ways by which a form gets files. Phones ask first where a file comes from, browsers have a dialog of their own. */
export const createFilePicking = ({ setMenu, pickFromDisk, watch, take }: Picking) => {
  const attach = async (pick: () => Promise<PickedFile[]>) => {
    const isAwaited = watch();
    setMenu(false);
    try {
      const files = await pick();
      if (isAwaited()) take(files);
    } catch (error) {
      if (!(error instanceof NothingPickedError)) tellFailedPress(error);
    }
  };
  const attachFromDisk = () => attach(pickFromDisk);

  return {
    attach,
    attachDocument: () => {
      if (Platform.OS === 'web') attachFromDisk();
      else setMenu(true);
    },
    attachFromDisk,
    attachFromCamera: async () => {
      if (Platform.OS !== 'web') await attach(() => FilePicker.openCamera({}));
    },
    hideAttachDocumentMenu: () => setMenu(false),
  };
};

import { useState } from 'react';
import { FilePicker, type PickedFile } from '../../platform/filePicker';
import { NothingPickedError } from '../../platform/filePicker.types';
import { tellFailedPress } from '../../services';
import { Button, Text } from '../../ui';
import { AttachDocumentMenuModal } from '../AttachDocumentMenu';
import { type FileLimits, validateFiles } from './validateFiles';

type SelectFileProps = FileLimits & {
  buttonTitle?: string;
  /** Gets at least one file, and only such as keep within the limits. */
  onSelect: (files: PickedFile[]) => void;
};

const mediaTypes = { image: 'photo', video: 'video' } as const;

/** Takes pictures or videos from the gallery or the camera. */
export const SelectFile = ({ buttonTitle = 'Выбрать файл', onSelect, ...limits }: SelectFileProps) => {
  const [isMenuOpen, setMenuOpen] = useState(false);

  const take = async (pick: () => Promise<PickedFile[]>) => {
    try {
      validateFiles(limits, await pick(), onSelect);
    } catch (error) {
      if (!(error instanceof NothingPickedError)) tellFailedPress(error);
    }
  };
  const { accept, maxNumberOfFiles: maxFiles } = limits;
  const mediaType = accept && mediaTypes[accept];

  return (
    <>
      <Button onPress={() => setMenuOpen(true)}>
        <Text>{buttonTitle}</Text>
      </Button>
      <AttachDocumentMenuModal
        visibility={isMenuOpen}
        onRequestClose={() => setMenuOpen(false)}
        gallery={() => take(() => FilePicker.openImageOrVideoPicker({ mediaType, maxFiles }))}
        takePhoto={() => take(() => FilePicker.openCamera({}))}
      />
    </>
  );
};

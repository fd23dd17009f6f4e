import { useSelector } from '../../../app/store';
import { selectVerification } from '../../../features/teacherProfile/verification';
import { AttachDocumentMenuModal } from '../../../widgets/AttachDocumentMenu';

/** Where the photo of a document comes from, on phones. */
export const AttachDocument = () => {
  const { attachDocumentMenuVisibility, controls } = useSelector(selectVerification);
  return (
    <AttachDocumentMenuModal
      visibility={attachDocumentMenuVisibility}
      onRequestClose={controls.hideAttachDocumentMenu}
      gallery={controls.attachFromDisk}
      takePhoto={controls.attachFromCamera}
    />
  );
};

import { mdiFileDocumentPlusOutline, mdiLinkVariant } from '@mdi/js';
import { StyleSheet } from 'react-native';
import { SITE_URL } from '../../../app/config';
import { useSelector } from '../../../app/store';
import { selectEditLesson } from '../../../features/schedule/editLesson';
import { shareLink } from '../../../platform/shareLink';
import { showToast } from '../../../services';
import { Input, LightButtonWithIcon } from '../../../ui';
import { AttachmentItem } from '../../../widgets';
import { AttachDocumentMenuModal } from '../../../widgets/AttachDocumentMenu';
import { Block } from './Block';

/** What the pupil has to do at home, in words and files. */
export const Hometask = () => {
  const {
    hometask,
    attachments,
    notUploadedAttachments,
    attachDocumentMenuVisibility,
    saveLessonRequest,
    deleteLessonRequest,
    controls,
  } = useSelector(selectEditLesson);
  const hasSomethingToShow = attachments.length > 0 || hometask.trim() !== '';

  const getLink = async () => {
    const lesson = await controls.getStoredLesson();
    return lesson && `${SITE_URL}/order/lessons/${lesson.id}`;
  };
  const shareHometask = async () => {
    const url = getLink();
    try {
      await shareLink({ url, title: 'Поделиться ссылкой на домашнее задание' });
    } catch {
      showToast({ type: 'danger', title: 'Не удалось скопировать ссылку', message: await url });
    }
  };

  return (
    <Block title="Домашнее задание">
      <Input
        aria-label="Домашнее задание"
        placeholder="не обязательно"
        multiline
        autoGrow
        value={hometask}
        onChangeText={controls.setHometask}
        inputStyle={styles.text}
      />
      {attachments.map((attachment) => (
        <AttachmentItem
          key={attachment.id}
          attachment={attachment}
          onDelete={() => controls.deleteUploadedAttachment(attachment.id)}
        />
      ))}
      {notUploadedAttachments.map(({ id, file }) => (
        <AttachmentItem key={`новый ${id}`} file={file} onDelete={() => controls.deleteNotUploadedAttachment(id)} />
      ))}
      <LightButtonWithIcon
        icon={mdiFileDocumentPlusOutline}
        text="Добавить материалы"
        onPress={controls.attachDocument}
      />
      <LightButtonWithIcon
        icon={mdiLinkVariant}
        text="Поделиться ссылкой на ДЗ"
        disabled={!hasSomethingToShow || saveLessonRequest || deleteLessonRequest}
        onPress={shareHometask}
      />
      <AttachDocumentMenuModal
        visibility={attachDocumentMenuVisibility}
        onRequestClose={controls.hideAttachDocumentMenu}
        pickFiles={controls.attachFromDisk}
        gallery={controls.attachFromGallery}
        takePhoto={controls.attachFromCamera}
      />
    </Block>
  );
};

const styles = StyleSheet.create({ text: { height: 120 } });

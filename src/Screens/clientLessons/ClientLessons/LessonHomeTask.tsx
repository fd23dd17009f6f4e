import { mdiPaperclip } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ClientLesson } from '../../../api';
import { mediaQueries, Palette } from '../../../app/theme';
import { Button, Icon, Text, Touchable, useMediaQuery } from '../../../ui';
import { AttachmentItem } from '../../../widgets';
import { ClientLessonHomeTask } from './ClientLessonHomeTask';
import { HometaskText } from './HometaskText';

/** Opens what is to be done for the lesson at home. */
export const LessonHomeTask = ({ lesson: { hometask, attachments } }: { lesson: ClientLesson }) => {
  const { mobile } = useMediaQuery(mediaQueries);
  const [visible, setVisible] = useState(false);
  const toggle = () => setVisible(!visible);
  return (
    <>
      <Touchable hitSlop={8} onPress={toggle} style={styles.button}>
        <Icon path={mdiPaperclip} size={22} color={Palette.Primary()} />
        <Text color={Palette.Primary()} fontSize={14} lineHeight={17} style={mobile && styles.twoLines}>
          домашнее задание
        </Text>
      </Touchable>
      <ClientLessonHomeTask visible={visible} onRequestClose={toggle}>
        {!!hometask && <HometaskText>{hometask}</HometaskText>}
        {attachments.length > 0 && (
          <Text role="heading" fontStyle="medium" fontSize={18}>
            Вложения
          </Text>
        )}
        {attachments.map((attachment) => (
          <AttachmentItem key={attachment.id} attachment={attachment} />
        ))}
        <Button appearance="light" onPress={toggle} style={styles.close}>
          Закрыть
        </Button>
      </ClientLessonHomeTask>
    </>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row', gap: 5 },
  twoLines: { width: 72 },
  close: { marginTop: 'auto' },
});

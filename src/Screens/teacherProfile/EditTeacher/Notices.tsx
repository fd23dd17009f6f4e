import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { selectTeacherEdit, selectValidityMessage } from '../../../features/teacherProfile/teacherEdit';
import { Button, NoticeDanger, NoticeInfo, NoticeSuccess, Text } from '../../../ui';

const notices = { success: NoticeSuccess, info: NoticeInfo, danger: NoticeDanger };

/** How the profile stands with the server's check. */
const EditTeacherValidityMessage = () => {
  const { type, message } = useSelector(selectValidityMessage);
  const Notice = notices[type];
  return <Notice>{message}</Notice>;
};

/** The last changes are only here, until a press has sent them. */
const UnsavedNotice = () => {
  const { savingError, saveRequest, controls } = useSelector(selectTeacherEdit);
  return (
    <View role="alert" style={styles.unsaved}>
      <NoticeDanger>{savingError}</NoticeDanger>
      <Button appearance="light" loading={saveRequest} onPress={controls.retrySaving}>
        <Text>Повторить попытку</Text>
      </Button>
    </View>
  );
};

/** In milliseconds. Most saves are over before anybody could read of them. */
const MOMENT = 500;

const useLongSave = () => {
  const { saveRequest, uploadRequest } = useSelector(selectTeacherEdit);
  const isSaving = saveRequest || uploadRequest;
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isSaving) return;
    const timer = setTimeout(() => setIsLong(true), MOMENT);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isSaving]);
  return isLong;
};

/** A verdict is on what the server has: it waits for the last changes. */
const Standing = () => {
  const { savingError } = useSelector(selectTeacherEdit);
  const isLongSave = useLongSave();
  if (savingError) return <UnsavedNotice />;
  if (isLongSave) return <NoticeInfo>Сохраняем изменения…</NoticeInfo>;
  return <EditTeacherValidityMessage />;
};

export const Notices = () => (
  <View style={styles.band}>
    <Standing />
  </View>
);

const styles = StyleSheet.create({
  band: { paddingVertical: 15 },
  unsaved: { gap: 10 },
});

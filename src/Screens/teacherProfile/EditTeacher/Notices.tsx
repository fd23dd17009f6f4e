import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { Palette } from '../../../app/theme';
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
  if (!savingError) return null;
  return (
    <View role="alert" style={styles.unsaved}>
      <NoticeDanger>{savingError}</NoticeDanger>
      <Button appearance="light" loading={saveRequest} onPress={controls.retrySaving}>
        <Text>Повторить попытку</Text>
      </Button>
    </View>
  );
};

/** The band covers what scrolls beneath it. */
export const Notices = () => (
  <View style={styles.band}>
    <UnsavedNotice />
    <EditTeacherValidityMessage />
  </View>
);

const styles = StyleSheet.create({
  band: { gap: 10, paddingVertical: 15, backgroundColor: Palette.White() },
  unsaved: { gap: 10 },
});

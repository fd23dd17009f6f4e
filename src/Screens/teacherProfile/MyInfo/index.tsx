import { mdiAccountBoxEditOutline, mdiTrophyOutline } from '@mdi/js';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { selectMyInfo } from '../../../features/teacherProfile/myInfo';
import { LightButtonWithIcon, Spinner, useMediaQuery } from '../../../ui';
import { TeacherInfo } from '../../../widgets';
import { useSilenceOnLeave } from '../../../widgets/Avatar';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { TeacherRating } from './TeacherRating';

const EditButton = () => {
  const { navigate } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <LightButtonWithIcon
      icon={mdiAccountBoxEditOutline}
      text="Редактировать анкету"
      onPress={() => navigate(Screens.EditTeacher)}
      wrapperStyle={desktop ? styles.besidePhoto : styles.centred}
    />
  );
};

/** The teacher's own profile as clients see it, and how to change it. */
const MyInfo = () => {
  const { myInfo, teacherRating, loading, loadingError, controls } = useSelector(selectMyInfo);
  useEffect(() => controls.initialize(), [controls]);
  useSilenceOnLeave();

  if (loading) return <Spinner style={{ flex: 1 }} />;
  if (loadingError) {
    return <LoadFailure message="Не удалось загрузить анкету" onRetry={controls.retryLoading} />;
  }
  if (!myInfo) return null;
  const rating = teacherRating && {
    label: 'Ваш рейтинг',
    icon: mdiTrophyOutline,
    content: (
      <View style={styles.rating}>
        <TeacherRating rating={teacherRating} />
      </View>
    ),
  };
  return <TeacherInfo isMyInfo teacher={myInfo} actionButtons={<EditButton />} firstSection={rating} />;
};

export default MyInfo;

const styles = StyleSheet.create({
  centred: { alignSelf: 'center' },
  // In line with the name above.
  besidePhoto: { alignSelf: 'flex-start', marginLeft: 257 },
  rating: { marginTop: 30 },
});

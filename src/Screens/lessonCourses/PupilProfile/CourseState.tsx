/*
 * Draws the state of the course in one of two forms, chosen by its flags. A suspended or inactive
 * course gets a notice and one button, whose press and loading mark both come from the parent. A
 * running course gets a row of three actions that lead to other screens. Planning hands the course
 * over as a parameter, while the stop and pause screens are opened without one.
 */
import { mdiPauseCircleOutline, mdiPlayCircleOutline, mdiPlusCircleOutline, mdiStopCircleOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { LessonCourse } from '../../../api';
import { Screens, useNavigation } from '../../../app/navigation';
import { mediaQueries, Palette } from '../../../app/theme';
import { readDay } from '../../../app/utils';
import { Icon, LightButtonWithIcon, NoticeInfo, Text, Touchable, useMediaQuery } from '../../../ui';

type ActionProps = { icon: string; text: string; onPress: () => void };

const Action = ({ icon, text, onPress }: ActionProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  // Away from the desktop the icon stands above its text, so that three actions fit side by side.
  if (desktop) return <LightButtonWithIcon icon={icon} text={text} onPress={onPress} />;
  return (
    <Touchable onPress={onPress} style={styles.narrow}>
      <Icon path={icon} size={29} color={Palette.Primary()} />
      <Text fontSize={13}>{text}</Text>
    </Touchable>
  );
};

type CourseStateProps = { lessonCourse: LessonCourse; resuming: boolean; onResume: () => void };

/** Whether the pupil is taught now, and what can be done about it. */
export const CourseState = ({ lessonCourse, resuming, onResume }: CourseStateProps) => {
  const { navigate } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  const { isActive, isSuspended, suspendTillDate } = lessonCourse;

  // Paused and finished courses share this branch because both are left through onResume. In the
  // notice the pause wins: a course that is suspended and also inactive is announced as paused.
  if (isSuspended || !isActive) {
    // A finished course may carry no date, hence the empty text.
    const day = suspendTillDate ? readDay(suspendTillDate).format('LL') : '';
    return (
      <View>
        <NoticeInfo>{isSuspended ? `Занятия приостановлены до ${day}` : 'Занятия завершены'}</NoticeInfo>
        <LightButtonWithIcon
          icon={mdiPlayCircleOutline}
          text="Возобновить занятия"
          loading={resuming}
          onPress={onResume}
          wrapperStyle={styles.resume}
        />
      </View>
    );
  }
  return (
    <View style={desktop ? styles.wideRow : styles.row}>
      <Action
        icon={mdiPlusCircleOutline}
        text="Запланировать"
        onPress={() => navigate(Screens.EditLesson, { lessonCourse })}
      />
      <Action icon={mdiStopCircleOutline} text="Завершить" onPress={() => navigate(Screens.DeactivateLessonCourse)} />
      <Action icon={mdiPauseCircleOutline} text="Приостановить" onPress={() => navigate(Screens.SuspendLessonCourse)} />
    </View>
  );
};

const styles = StyleSheet.create({
  wideRow: { flexDirection: 'row', gap: 35 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  narrow: { alignItems: 'center', gap: 5, minHeight: 48 },
  resume: { alignSelf: 'flex-start', marginTop: 10 },
});

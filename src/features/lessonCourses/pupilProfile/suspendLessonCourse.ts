import type { Dayjs } from 'dayjs';
import { suspendTeacherLessonCourseMW } from '../../../api';
import { emit, TeacherLessonCoursesEvents } from '../../../app/events';
import type { SetState } from '../../../app/store';
import { writeDayWithZ } from '../../../app/utils';
import { createFormWork } from '../../formWork';
import type { CourseRecords } from './records';
import { type GetProfile, type PupilProfileState, pupilProfileInitialState } from './state';

type Form = PupilProfileState['suspendLessonCourse'];

/** The form that pauses the lessons until a day. */
export const createSuspendLessonCourseControls = (
  getState: GetProfile,
  setState: SetState<PupilProfileState>,
  records: CourseRecords,
) => {
  const change = (part: Partial<Form>) =>
    setState({ suspendLessonCourse: { ...getState().suspendLessonCourse, ...part } });
  const { open, reset, send } = createFormWork<'request'>({
    setBusy: (flag, isBusy) => change({ [flag]: isBusy }),
    clear: () => change(pupilProfileInitialState.suspendLessonCourse),
  });

  return {
    open,
    reset,
    setSuspendTillDate: (day: Dayjs) => change({ suspendTillDate: writeDayWithZ(day), invalidMessage: '' }),

    suspendLessonCourse: async () => {
      const { lessonCourse: course, suspendLessonCourse } = getState();
      const { suspendTillDate } = suspendLessonCourse;
      if (!suspendTillDate) change({ invalidMessage: 'Укажите дату возобновления занятий' });
      if (!course || !suspendTillDate) return false;
      return send('request', async () => {
        await suspendTeacherLessonCourseMW({ id: course.id, suspendTillDate });
        const suspended = records.change(course, () => ({ isSuspended: true, suspendTillDate }));
        emit(TeacherLessonCoursesEvents.SUSPEND_LESSON_COURSE, suspended);
        return true;
      });
    },
  };
};

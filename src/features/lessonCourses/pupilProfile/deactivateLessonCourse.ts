import { deactivateTeacherLessonCourseMW } from '../../../api';
import { emit, TeacherLessonCoursesEvents } from '../../../app/events';
import type { SetState } from '../../../app/store';
import { createFormWork } from '../../formWork';
import type { CourseRecords } from './records';
import { type GetProfile, type PupilProfileState, pupilProfileInitialState } from './state';

type Form = PupilProfileState['deactivateLessonCourse'];

/** The form that finishes the lessons with a pupil. */
export const createDeactivateLessonCourseControls = (
  getState: GetProfile,
  setState: SetState<PupilProfileState>,
  records: CourseRecords,
  reload: () => Promise<void>,
) => {
  const change = (part: Partial<Form>) =>
    setState({ deactivateLessonCourse: { ...getState().deactivateLessonCourse, ...part } });
  const { open, reset, send } = createFormWork<'request'>({
    setBusy: (flag, isBusy) => change({ [flag]: isBusy }),
    clear: () => change(pupilProfileInitialState.deactivateLessonCourse),
  });

  return {
    open,
    reset,
    toggleActionConfirmed: () => change({ actionConfirmed: !getState().deactivateLessonCourse.actionConfirmed }),

    deactivateLessonCourse: async () => {
      const { lessonCourse: course, deactivateLessonCourse } = getState();
      if (!course || !deactivateLessonCourse.actionConfirmed) return false;
      return send('request', async () => {
        await deactivateTeacherLessonCourseMW({ id: course.id });
        const finished = records.change(course, () => ({ isActive: false }));
        emit(TeacherLessonCoursesEvents.DEACTIVATE_LESSON_COURSE, finished);
        // The lessons that were to come went with it.
        if (records.isShown(course.id)) reload();
        return true;
      });
    },
  };
};

import { useEffect } from 'react';
import { activateTeacherLessonCourseMW, reviewRequestMW, unsuspendTeacherLessonCourseMW } from '../../../api';
import { AppEvents, emit, TeacherLessonCoursesEvents, TeacherScheduleEvents, useEvent } from '../../../app/events';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { askBeforeClosing } from '../../../platform/askBeforeClosing';
import { showAlert, tellFailedPress } from '../../../services';
import { createDeactivateLessonCourseControls } from './deactivateLessonCourse';
import { createLoad } from './load';
import { createNotes } from './notes';
import { createCourseRecords } from './records';
import { type GetProfile, type PupilProfileState, pupilProfileInitialState } from './state';
import { createSuspendLessonCourseControls } from './suspendLessonCourse';
import { createUserContactControls } from './userContact';

export const createPupilProfileControls = (getState: GetProfile, setState: SetState<PupilProfileState>) => {
  const records = createCourseRecords(getState, setState);
  const notes = createNotes(getState, setState, records);
  const load = createLoad(getState, setState, records, notes);

  /** A paused course goes on, a finished one begins again and stays paused if it was. */
  const resumeLessons = async () => {
    const { lessonCourse: course, resuming } = getState();
    if (!course || resuming) return;
    setState({ resuming: true });
    try {
      if (course.isActive) {
        await unsuspendTeacherLessonCourseMW({ id: course.id });
        const resumed = records.change(course, () => ({ isSuspended: false, suspendTillDate: '' }));
        emit(TeacherLessonCoursesEvents.UNSUSPEND_LESSON_COURSE, resumed);
      } else {
        await activateTeacherLessonCourseMW({ id: course.id });
        const resumed = records.change(course, () => ({ isActive: true }));
        emit(TeacherLessonCoursesEvents.ACTIVATE_LESSON_COURSE, resumed);
      }
    } catch (error) {
      tellFailedPress(error);
    }
    if (records.isShown(course.id)) setState({ resuming: false });
  };

  const requestReview = async (orderId: number) => {
    const { lessonCourse: course, reviewRequest } = getState();
    if (!course || reviewRequest.request) return;
    setState({ reviewRequest: { request: true } });
    try {
      const { success, errorMessage } = await reviewRequestMW({ orderId });
      const message = success ? 'Ваш запрос отправлен' : `Невозможно запросить отзыв. ${errorMessage}`;
      showAlert?.({ message });
    } catch (error) {
      tellFailedPress(error);
    }
    if (records.isShown(course.id)) setState({ reviewRequest: { request: false } });
  };

  return {
    controls: {
      ...load,
      resumeLessons,
      setDraftPupilName: notes.setDraftPupilName,
      setDraftNotes: notes.setDraftNotes,
      saveNotes: notes.save,
      hasUnsavedNotes: notes.isUnsaved,
    },
    deactivateLessonCourseControls: createDeactivateLessonCourseControls(getState, setState, records, load.reload),
    suspendLessonCourseControls: createSuspendLessonCourseControls(getState, setState, records),
    lessonCourseUserContactControls: createUserContactControls(getState, setState, records),
    reviewRequestControls: { requestReview },
  };
};

/** One pupil of the teacher, with all his lessons, and what the teacher can do about him. */
export const usePupilProfile = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(pupilProfileInitialState);
  const groups = useControls(() => createPupilProfileControls(getState, setState));
  const { controls } = groups;

  useEvent(TeacherScheduleEvents.CREATE_LESSON, controls.reload);
  useEvent(TeacherScheduleEvents.EDIT_LESSON, controls.editLesson);
  useEvent(TeacherScheduleEvents.DELETE_LESSON, controls.reload);
  useEvent(AppEvents.BACKGROUND_STATE, controls.saveNotes);
  useEffect(() => askBeforeClosing(controls.hasUnsavedNotes, controls.saveNotes), [controls]);

  return { state: getState(), ...groups };
};

declare module '../../../app/store' {
  interface Slices {
    pupilProfile: ReturnType<typeof usePupilProfile>;
  }
}

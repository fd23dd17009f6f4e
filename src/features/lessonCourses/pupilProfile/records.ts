import type { LessonCourseFull } from '../../../api';
import type { SetState } from '../../../app/store';
import type { GetProfile, PupilProfileState } from './state';

/**
 * The courses whose profiles were opened. A reply may come when another pupil is shown: it changes the record of the
 * course that it belongs to, wherever that is.
 */
export const createCourseRecords = (getState: GetProfile, setState: SetState<PupilProfileState>) => {
  const records = new Map<number, LessonCourseFull>();

  const isShown = (id: number) => getState().lessonCourse?.id === id;

  const getNewest = (course: LessonCourseFull) => records.get(course.id) ?? course;

  return {
    isShown,
    getNewest,

    keep: (course: LessonCourseFull) => {
      records.set(course.id, course);
    },

    /** Gives the whole record after the change, for whoever shows the course elsewhere. */
    change: (course: LessonCourseFull, getChanges: (course: LessonCourseFull) => Partial<LessonCourseFull>) => {
      const present = getNewest(course);
      const changed = { ...present, ...getChanges(present) };
      records.set(course.id, changed);
      if (isShown(course.id)) setState({ lessonCourse: changed });
      return changed;
    },
  };
};

export type CourseRecords = ReturnType<typeof createCourseRecords>;

import type { Lesson, LessonCourseFull, TinyLesson, UserContact } from '../../../api';

export type PupilProfileState = {
  /** Missing until it is loaded. */
  lessonCourse?: LessonCourseFull;
  /** The course is loading, and nothing can be shown yet. */
  lessonCourseRequest: boolean;
  /** The last load of the course, its lessons or their cards failed. */
  loadingError: boolean;
  /** The teacher has no such pupil. */
  isMissing: boolean;
  /** Every lesson of the course, the earliest first. */
  tinyLessons: TinyLesson[];
  /** Where the lessons begin to be shown. */
  initialLessonIndex: number;
  /** The whole records of the lessons around the one in view, by their ids. */
  displayedLessons: Map<number, Lesson>;

  /** What stands in the fields of the private name and of the note. */
  draftPupilName: string;
  draftNotes: string;

  /** A paused or finished course is being taken up again. */
  resuming: boolean;
  reviewRequest: { request: boolean };
  suspendLessonCourse: {
    request: boolean;
    /** The chosen day at midnight with a "Z" that does not mean UTC. */
    suspendTillDate: string;
    invalidMessage: string;
  };
  deactivateLessonCourse: { request: boolean; actionConfirmed: boolean };
  editLessonCourseUserContact: {
    saving: boolean;
    deleting: boolean;
    alias: string;
    phoneNumber: string;
    /** Missing for a new contact. */
    userContact?: UserContact;
    validity: { alias: string; phoneNumber: string };
  };
};

export const pupilProfileInitialState: PupilProfileState = {
  lessonCourse: undefined,
  lessonCourseRequest: true,
  loadingError: false,
  isMissing: false,
  tinyLessons: [],
  initialLessonIndex: 0,
  displayedLessons: new Map(),
  draftPupilName: '',
  draftNotes: '',
  resuming: false,
  reviewRequest: { request: false },
  suspendLessonCourse: { request: false, suspendTillDate: '', invalidMessage: '' },
  deactivateLessonCourse: { request: false, actionConfirmed: false },
  editLessonCourseUserContact: {
    saving: false,
    deleting: false,
    alias: '',
    phoneNumber: '',
    userContact: undefined,
    validity: { alias: '', phoneNumber: '' },
  },
};

export type GetProfile = () => PupilProfileState;

import type { ClientLessonCourseData, ClientReviewData } from '../../../api';

/** Grades go from 1 to 5; 0 is none yet. */
export type ClientEditableReview = {
  /** What the teacher knows. */
  teacherCommunicationSkills: number;
  teacherPunctuality: number;
  teachingSkills: number;
  /** Also 0 while the client says that he can't judge it yet. */
  goalAchievement: number;
  review: string;
};

/** A message for each field, empty where there is nothing to mend. */
export type ClientEditableReviewValidity = Record<keyof ClientEditableReview, string> & { invalid: boolean };

export type ClientReviewState = {
  editableReview: ClientEditableReview;
  editableReviewValidity: ClientEditableReviewValidity;
  reviewSent: boolean;
  loadingCreateReview: boolean;
  /** The client can't judge yet whether the goal has been reached. */
  doNotValidateGoalAchievement: boolean;
  lessonCourse?: ClientLessonCourseData;
  loadingLessonCourse: boolean;
  errorLoadingLessonCourse?: unknown;
  /** What he has written about the teacher before, until he chooses to write anew. */
  lessonCourseReview?: ClientReviewData;
};

export const noMessages: ClientEditableReviewValidity = {
  teacherCommunicationSkills: '',
  teacherPunctuality: '',
  teachingSkills: '',
  goalAchievement: '',
  review: '',
  invalid: false,
};

export const USE_CLIENT_REVIEW_INITIAL_STATE: ClientReviewState = {
  editableReview: {
    teacherCommunicationSkills: 0,
    teacherPunctuality: 0,
    teachingSkills: 0,
    goalAchievement: 0,
    review: '',
  },
  editableReviewValidity: noMessages,
  reviewSent: false,
  loadingCreateReview: false,
  doNotValidateGoalAchievement: false,
  lessonCourse: undefined,
  loadingLessonCourse: false,
  errorLoadingLessonCourse: undefined,
  lessonCourseReview: undefined,
};

import {
  type DayOfWeek,
  type DeadlineForExam,
  type KnowledgeLevelId,
  type LessonPlace,
  type PlannedLessonNumber,
  type PupilCategoryId,
  type Sex,
  type StudentCourse,
  YesNo,
} from '../../../../enums';
import { type Answer, UNANSWERED_ABOUT_PUPIL, withAnswer } from '../answers';
import type { SetCreateOrderState } from '../state';
import { Step } from '../steps';

type DayHours = { day: { value: DayOfWeek; name: string }; hours: readonly number[] };

/** The answers that need nothing of the server. None of them moves on by itself. */
export const createAnswerControls = (setState: SetCreateOrderState) => {
  const answer = (given: Answer) => setState((state) => withAnswer(state, given));

  return {
    pupilCategoryControls: {
      setPupilCategoryId: (pupilCategoryId: PupilCategoryId) =>
        answer({
          step: Step.PupilCategory,
          orderParams: { pupilCategoryId },
          properties: UNANSWERED_ABOUT_PUPIL,
        }),
    },
    studentCourseControls: {
      setStudentCourse: (studentCourse: StudentCourse) =>
        answer({ step: Step.StudentCourse, properties: { studentCourse } }),
    },

    contactNameControls: {
      setContactName: (contactName: string) =>
        answer({ step: Step.ContactName, field: 'contactName', orderParams: { contactName } }),
      setClientIsTutee: (clientIsTutee: YesNo) =>
        answer({ step: Step.ContactName, field: 'clientIsTutee', properties: { clientIsTutee } }),
    },

    deadlineForExamControls: {
      setDeadlineForExam: (deadlineForExam: DeadlineForExam) =>
        answer({ step: Step.DeadlineForExam, properties: { deadlineForExam } }),
    },
    plannedLessonNumberControls: {
      setPlannedLessonNumber: (plannedLessonNumber: PlannedLessonNumber) =>
        answer({ step: Step.PlannedLessonNumber, orderParams: { plannedLessonNumber } }),
    },
    knowledgeLevelControls: {
      setKnowledgeLevelId: (knowledgeLevel: KnowledgeLevelId) =>
        answer({ step: Step.KnowledgeLevel, orderParams: { knowledgeLevel } }),
    },

    /** The district and the way between pupil and teacher are asked anew: they belong to the former places. */
    lessonPlaceControls: {
      setLessonPlace: (lessonPlace: LessonPlace) =>
        setState((state) => ({
          ...withAnswer(state, {
            step: Step.LessonPlace,
            orderParams: { lessonPlace, districtId: null },
            properties: {
              showTeachersNearbyPupil: YesNo.NOT_SET,
              pupilAddress: null,
              travelDistanceOfThePupil: '',
            },
          }),
          district: undefined,
          districtSearchTerm: '',
        })),
    },
    travelDistanceToThePupilControls: {
      setTravelDistanceOfThePupil: (travelDistanceOfThePupil: string) =>
        answer({ step: Step.TravelDistanceOfThePupil, properties: { travelDistanceOfThePupil } }),
    },

    teacherSexControls: {
      setTeacherSex: (teacherSex: Sex) => answer({ step: Step.TeacherSex, orderParams: { teacherSex } }),
    },
    daysOfWeeksAndHoursControls: {
      setDaysOfWeeksAndHours: ({ day: { value, name }, hours }: DayHours) =>
        setState((state) => {
          const week = state.orderParamsAdditionalPropertiesObject.daysOfWeeksAndHours.value;
          const daysOfWeeksAndHours = { ...week, [value]: { name, value, hours } };
          return withAnswer(state, { step: Step.DaysOfWeeksAndHours, properties: { daysOfWeeksAndHours } });
        }),
    },
    priceControls: {
      /** Set freely, the price need not be one of those usual among the teachers. */
      setPrice: (minPrice: number | null, maxPrice: number | null, customPriceRange = false) =>
        setState((state) => ({
          ...withAnswer(state, { step: Step.MinMaxPrice, orderParams: { minPrice, maxPrice } }),
          customPriceRange,
        })),
    },
  };
};

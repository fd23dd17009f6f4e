import {
  isAtPupilLessonPlace,
  isAtTeacherLessonPlace,
  isNotSetLessonPlace,
  isOnlyAtPupilLessonPlace,
  isOnlyRemoteLessonPlace,
  isPrepareForAdmissionArtUniversity,
  isPrepareForAdmissionMusicSchool,
  isPrepareForEgeInSubjectAdditionIds,
  isPrepareForOgeInSubjectAdditionIds,
  isRemoteLessonPlace,
  isStudentPupilCategoryId,
  isSubjectIsForeignLang,
  valueIsArrayAndHasLength,
} from '../../../orderParams';
import type { OrderParams } from '../../../orderParams/constants';
import type { CreateOrderState, StepsFilterFlags } from './state';
import { Step } from './steps';

type AskedOrder = Pick<OrderParams, 'lessonPlace' | 'subjectAdditionIds' | 'pupilCategoryId' | 'subjectId'>;

const isStudent = ({ pupilCategoryId }: AskedOrder) => isStudentPupilCategoryId(pupilCategoryId);

const hasExamAhead = ({ subjectId, subjectAdditionIds }: AskedOrder) =>
  isPrepareForAdmissionMusicSchool(subjectAdditionIds) ||
  isPrepareForAdmissionArtUniversity(subjectAdditionIds) ||
  isPrepareForOgeInSubjectAdditionIds(subjectAdditionIds) ||
  isPrepareForEgeInSubjectAdditionIds(subjectAdditionIds) ||
  (isSubjectIsForeignLang(subjectId) && valueIsArrayAndHasLength(subjectAdditionIds));

type Rule = { step: Step; flag: keyof StepsFilterFlags; isAsked?: (order: AskedOrder) => boolean };

/**
 * The steps in their order. Each condition reads only answers of steps above it: what the user has gone through keeps its
 * place when the list is worked out anew.
 */
const RULES: readonly Rule[] = [
  { step: Step.SearchSubject, flag: 'withSearchSubjectField' },
  { step: Step.PupilCategory, flag: 'withPupilCategoryField' },
  { step: Step.EducationalInstitution, flag: 'withEducationalInstitutionField', isAsked: isStudent },
  { step: Step.StudentCourse, flag: 'withStudentCourseField', isAsked: isStudent },
  { step: Step.ContactName, flag: 'withContactNameField' },
  { step: Step.SubjectDivisions, flag: 'withSubjectDivision' },
  { step: Step.SubjectAdditions, flag: 'withSubjectAddition' },
  { step: Step.DeadlineForExam, flag: 'withDeadlineForExamField', isAsked: hasExamAhead },
  { step: Step.PlannedLessonNumber, flag: 'withPlannedLessonNumber' },
  {
    step: Step.KnowledgeLevel,
    flag: 'withKnowledgeLevelField',
    isAsked: ({ subjectId }) => isSubjectIsForeignLang(subjectId),
  },
  { step: Step.LessonPlace, flag: 'withLessonPlace' },
  { step: Step.Area, flag: 'withArea', isAsked: ({ lessonPlace }) => isOnlyRemoteLessonPlace(lessonPlace) },
  {
    step: Step.AreaDistrict,
    flag: 'withAreaDistrict',
    isAsked: ({ lessonPlace }) => isAtTeacherLessonPlace(lessonPlace) || isAtPupilLessonPlace(lessonPlace),
  },
  {
    step: Step.ShowTeachersNearbyPupilAddress,
    flag: 'withShowTeachersNearbyPupilAddressField',
    isAsked: ({ lessonPlace }) => isOnlyAtPupilLessonPlace(lessonPlace),
  },
  {
    step: Step.TravelDistanceOfThePupil,
    flag: 'withTravelDistanceOfThePupilField',
    isAsked: ({ lessonPlace }) => isAtTeacherLessonPlace(lessonPlace),
  },
  { step: Step.TeacherSex, flag: 'withTeacherSexField' },
  { step: Step.DaysOfWeeksAndHours, flag: 'withDaysOfWeeksAndHoursField' },
  { step: Step.MinMaxPrice, flag: 'withMinMaxPriceField' },
  { step: Step.Phone, flag: 'withPhoneField' },
];

type AnsweredSoFar = { orderParams: AskedOrder; stepsFilterFlags: StepsFilterFlags };

/** The steps that this order is asked, in their order. */
export const getSteps = ({ orderParams, stepsFilterFlags }: AnsweredSoFar): Step[] =>
  RULES.filter(({ flag, isAsked }) => stepsFilterFlags[flag] && (isAsked?.(orderParams) ?? true)).map(
    ({ step }) => step,
  );

export const getNextStepIndex = (index: number, steps: readonly Step[]) =>
  index === steps.length - 1 ? index : index + 1;

export const getPrevStepIndex = (index: number) => Math.max(index - 1, 0);

/** Whoever would only meet his teacher in person is asked once, before he goes on, whether online would do too. */
export const needToShowRemoteLessonPlaceOffer = ({
  remoteLessonPlaceOfferShowed,
  orderParams: { lessonPlace },
  steps,
  stepIndex,
}: Pick<CreateOrderState, 'remoteLessonPlaceOfferShowed' | 'orderParams' | 'steps' | 'stepIndex'>) =>
  !remoteLessonPlaceOfferShowed &&
  steps[stepIndex] === Step.LessonPlace &&
  !isNotSetLessonPlace(lessonPlace) &&
  !isRemoteLessonPlace(lessonPlace);

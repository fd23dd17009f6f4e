import type { AdditionalPropertyValues } from '../../../api';
import { ExamPreparationLevel } from '../../../enums';
import {
  getAreaIdRelativeOrderParams,
  getDistrictIdRelativeOrderParams,
  getLessonPlace,
  getLessonPlaceRelativeOrderParams,
  getMinMaxAge,
  getPupilCategoryIdRelativeOrderParams,
  getPurposesDataRelativeOrderParams,
  getShowTeachersNearbyPupilRelativeOrderParams,
  getSubjectAdditionIdsRelativeOrderParams,
  getUpdatedDay,
  getUpdatedDays,
  toggleTeacherStatusIdInArrayOfTeacherStatusIds,
  valueIsNumber,
} from '../../../orderParams';
import type { EditorPayloads, HoursPress } from './actions';
import { readProperties, withOrder, withProperties } from './orderChanges';
import { getFacts } from './roadmap';
import type { LoadedEditorState as State } from './state';

/** The order as the rules for dependent fields take it. */
const orderOf = (state: State) => ({
  orderParams: state.editableOrderParams,
  orderParamsAdditionalPropertiesObject: state.editableOrderParamsAdditionalPropertiesObject,
});

/** As it was before anything was changed here. */
const storedOrderOf = ({ storedOrderParams }: State) => ({
  orderParams: storedOrderParams,
  orderParamsAdditionalPropertiesObject: readProperties(storedOrderParams),
});

const property =
  <Name extends keyof AdditionalPropertyValues>(name: Name) =>
  (state: State, payload: Pick<AdditionalPropertyValues, Name>) =>
    withProperties(state, { [name]: payload[name] });

const pressHours = (state: State, { dayValue, daysValues, ...press }: HoursPress) => {
  const week = state.editableOrderParamsAdditionalPropertiesObject.daysOfWeeksAndHours.value;
  if (valueIsNumber(dayValue)) {
    const day = week[dayValue];
    const updated = getUpdatedDay({ ...press, dayForUpdating: day, dayValue });
    return withProperties(state, { daysOfWeeksAndHours: { ...week, [dayValue]: { ...day, ...updated } } });
  }
  if (!Array.isArray(daysValues)) return state;
  const updated = getUpdatedDays({ ...press, daysValues, daysOfWeeksAndHours: week });
  return withProperties(state, { daysOfWeeksAndHours: { ...week, ...updated } });
};

/** Without a goal for which it is asked, the level is as it was without one. */
const getExamPreparationLevel = (state: State) => {
  const isAskedOf = (order: State['editableOrderParams']) => getFacts(order).hasLanguageGoal;
  const isAsked = isAskedOf(state.editableOrderParams);
  if (!isAsked && isAskedOf(state.storedOrderParams)) return ExamPreparationLevel.NOT_SET;
  const { orderParamsAdditionalPropertiesObject } = (isAsked ? orderOf : storedOrderOf)(state);
  return orderParamsAdditionalPropertiesObject.examPreparationLevel.value;
};

type ChoiceType = Exclude<
  Extract<keyof EditorPayloads, `SET_${string}` | 'RESET_DAYS_OF_WEEKS_AND_HOURS'>,
  `${string}_SEARCH_TERM` | 'SET_INITIAL_FIELD'
>;

/** What each choice of the client makes of the order: the value itself, and all that depends on it. */
export const choices: { [Type in ChoiceType]: (state: State, payload: EditorPayloads[Type]) => State } = {
  SET_APPOINT_TEACHER_TO_ORDER_WITHOUT_CLIENT: property('appointTeacherToOrderWithoutClient'),
  SET_SUBJECT_ADDITION_FREE_TEXT: property('subjectAdditionFreeText'),
  SET_PURPOSES_FREE_TEXT: property('purposesFreeText'),
  SET_COMMENTS: property('comments'),
  SET_DEADLINE_FOR_EXAM: property('deadlineForExam'),
  SET_EXAM_PREPARATION_LEVEL: property('examPreparationLevel'),
  SET_STUDENT_COURSE: property('studentCourse'),
  SET_TRAVEL_DISTANCE_OF_THE_PUPIL: property('travelDistanceOfThePupil'),
  SET_DESIRED_SCORES_ON_THE_EXAM: property('desiredScoresOnTheExam'),
  SET_CURRENT_SCORES_ON_THE_EXAM: property('currentScoresOnTheExam'),
  SET_TYPE_OF_MATH_EXAM: property('typeOfMathExam'),

  SET_LESSONS_PER_WEEK: (state, { lessonsPerWeek }) => withOrder(state, { lessonsPerWeek }),
  SET_TEACHER_SEX: (state, { sex }) => withOrder(state, { teacherSex: sex }),
  SET_KNOWLEDGE_LEVEL: (state, { knowledgeLevelId }) => withOrder(state, { knowledgeLevel: knowledgeLevelId }),
  SET_MIN_MAX_PRICE: (state, { minPrice, maxPrice }) => withOrder(state, { minPrice, maxPrice }),

  SET_AREA: (state, { area }) => {
    const related = getAreaIdRelativeOrderParams({ areaId: area.id, ...orderOf(state) });
    const moved = withOrder(state, { areaId: area.id, districtId: related.districtId });
    return {
      ...withProperties(moved, {
        pupilAddress: related.pupilAddressValue,
        showTeachersNearbyPupil: related.showTeachersNearbyPupilValue,
        travelDistanceOfThePupil: related.travelDistanceOfThePupilValue,
      }),
      area,
      areaSearchTerm: area.name,
      // The region of the device was only a guess: a failure to find it is no longer told.
      loadingCurrentArea: false,
      errorLoadingCurrentArea: null,
    };
  },

  SET_DISTRICT: (state, { district }) => {
    const related = getDistrictIdRelativeOrderParams({ districtId: district.id, ...orderOf(state) });
    return {
      ...withProperties(withOrder(state, { districtId: district.id }), {
        travelDistanceOfThePupil: related.travelDistanceOfThePupilValue,
      }),
      district,
      districtSearchTerm: district.name,
    };
  },

  SET_LESSON_PLACE: (state, { lessonPlace: pressed }) => {
    const { lessonPlace: places } = state.editableOrderParams;
    const lessonPlace = getLessonPlace({ lessonPlace: places, newLessonPlace: pressed });
    const related = getLessonPlaceRelativeOrderParams({ lessonPlace, ...orderOf(state) });
    return withProperties(withOrder(state, { lessonPlace, districtId: related.districtId }), {
      pupilAddress: related.pupilAddressValue,
      travelDistanceOfThePupil: related.travelDistanceOfThePupilValue,
      showTeachersNearbyPupil: related.showTeachersNearbyPupilValue,
    });
  },

  SET_PUPIL_CATEGORY_ID: (state, { pupilCategoryId }) => {
    // What a category pressed by mistake has emptied comes back when that is taken back.
    const isSame = pupilCategoryId === state.editableOrderParams.pupilCategoryId;
    const order = isSame ? orderOf(state) : storedOrderOf(state);
    const related = getPupilCategoryIdRelativeOrderParams({ pupilCategoryId, ...order });
    const { subjectAdditionIds, subjectDivisionIds } = related;
    return withProperties(withOrder(state, { pupilCategoryId, subjectAdditionIds, subjectDivisionIds }), {
      studentCourse: related.studentCourseValue,
      educationalInstitution: related.educationalInstitutionValue,
      purposesData: related.purposesDataValue,
      typeOfMathExam: related.typeOfMathExamValue,
      examPreparationLevel: related.examPreparationLevelValue,
      desiredScoresOnTheExam: related.desiredScoresOnTheExamValue,
      currentScoresOnTheExam: related.currentScoresOnTheExamValue,
      deadlineForExam: related.deadlineForExamValue,
      clientIsTutee: related.clientIsTuteeValue,
    });
  },

  SET_SUBJECT_ADDITION_ID: (state, { subjectAdditionId }) => {
    const related = getSubjectAdditionIdsRelativeOrderParams({ subjectAdditionId, ...orderOf(state) });
    const changed = withOrder(state, { subjectAdditionIds: related.subjectAdditionIds });
    return withProperties(changed, {
      examPreparationLevel: getExamPreparationLevel(changed),
      typeOfMathExam: related.typeOfMathExamValue,
      desiredScoresOnTheExam: related.desiredScoresOnTheExamValue,
      currentScoresOnTheExam: related.currentScoresOnTheExamValue,
      deadlineForExam: related.deadlineForExamValue,
    });
  },

  SET_PURPOSE_DATA: (state, { purposeData }) => {
    const related = getPurposesDataRelativeOrderParams({ purposeData, ...orderOf(state) });
    return withProperties(state, {
      purposesData: related.purposesDataValue,
      examPreparationLevel: related.examPreparationLevelValue,
    });
  },

  SET_SHOW_TEACHERS_NEARBY_PUPIL: (state, { showTeachersNearbyPupil }) => {
    const related = getShowTeachersNearbyPupilRelativeOrderParams({ showTeachersNearbyPupil, ...orderOf(state) });
    return withProperties(state, { showTeachersNearbyPupil, pupilAddress: related.pupilAddressValue });
  },

  SET_MIN_MAX_AGE: (state, { minAge, maxAge }) => {
    const current = state.editableOrderParams;
    const ages = getMinMaxAge({
      newMinAge: minAge,
      newMaxAge: maxAge,
      currentMinAge: current.minAge,
      currentMaxAge: current.maxAge,
    });
    return withOrder(state, { minAge: ages.minAge, maxAge: ages.maxAge });
  },

  SET_TEACHER_STATUS_ID: (state, { teacherStatusId }) => {
    const { teacherStatusIds } = state.editableOrderParams;
    return withOrder(state, {
      teacherStatusIds: toggleTeacherStatusIdInArrayOfTeacherStatusIds({ teacherStatusIds, teacherStatusId }),
    });
  },

  SET_EDUCATIONAL_INSTITUTION: (state, { educationalInstitution }) => ({
    ...withProperties(state, { educationalInstitution }),
    educationInstitutionSearchTerm:
      typeof educationalInstitution === 'string' ? educationalInstitution : educationalInstitution.name,
  }),

  SET_PUPIL_ADDRESS: (state, { pupilAddress }) => ({
    ...withProperties(state, { pupilAddress }),
    addressSearchTerm: pupilAddress.value,
  }),

  SET_DAYS_OF_WEEKS_AND_HOURS: pressHours,

  RESET_DAYS_OF_WEEKS_AND_HOURS: (state, { dayValue }) => {
    const week = state.editableOrderParamsAdditionalPropertiesObject.daysOfWeeksAndHours.value;
    return withProperties(state, { daysOfWeeksAndHours: { ...week, [dayValue]: null } });
  },
};

import {
  DeadlineForExam,
  KnowledgeLevelId,
  LessonPlace,
  PlannedLessonNumber,
  PupilCategoryId,
  StudentCourse,
  YesNo,
} from '../../../enums';
import {
  isAtPupilLessonPlace,
  isAtTeacherLessonPlace,
  valueIsArrayAndHasLength,
  valueIsNumber,
} from '../../../orderParams';
import type { OrderParams, OrderParamsAdditionalPropertiesObject } from '../../../orderParams/constants';
import type { CreateOrderState, StepsValidity } from './state';
import { Step } from './steps';

/** The message, where the answer is not there. */
const require = (isThere: unknown, message: string) => (isThere ? undefined : message);

/** The messages of a step with several fields, when any is missing. */
const requireAll = <Messages extends Record<string, string | undefined>>(messages: Messages) =>
  Object.values(messages).some(Boolean) ? messages : undefined;

/** Some regions aren't divided. */
export const hasNoDistricts = ({ orderParams, districts, loadingDistricts, errorLoadingDistricts }: CreateOrderState) =>
  orderParams.areaId !== null && !districts.length && !loadingDistricts && !errorLoadingDistricts;

const AREA = 'Необходимо выбрать регион';

const checkAreaDistrict = ({ lessonPlace, areaId, districtId }: OrderParams, state: CreateOrderState) => {
  const isMeeting = isAtTeacherLessonPlace(lessonPlace) || isAtPupilLessonPlace(lessonPlace);
  return requireAll({
    area: require(areaId, AREA),
    district: require(districtId || !isMeeting || hasNoDistricts(state), 'Необходимо выбрать район'),
  });
};

const checkPupilAddress = ({
  showTeachersNearbyPupil: { value: answer },
  pupilAddress,
}: OrderParamsAdditionalPropertiesObject) =>
  requireAll({
    showTeachersNearby: require(answer !==
      YesNo.NOT_SET, 'Необходимо выбрать, показывать ли репетиторов рядом с вашим домом'),
    pupilAddress: require(answer !== YesNo.YES || pupilAddress.value?.value, 'Необходимо указать адрес'),
  });

/** What is missing in each step. A step that isn't here lets everybody go on. */
const CHECKS: {
  [Name in Step]?: (
    order: OrderParams,
    properties: OrderParamsAdditionalPropertiesObject,
    state: CreateOrderState,
  ) => StepsValidity[Name];
} = {
  [Step.SearchSubject]: ({ subjectId }) => require(subjectId, 'Необходимо выбрать предмет'),
  [Step.PupilCategory]: ({ pupilCategoryId }) =>
    require(pupilCategoryId !== PupilCategoryId.NOT_SET, 'Необходимо указать возраст ученика'),
  /** Nobody has to tell it, but what is typed there counts only once it is taken. */
  [Step.EducationalInstitution]: (_, { educationalInstitution }, { educationalInstitutionSearchTerm }) =>
    require(educationalInstitution.value !== null ||
      !educationalInstitutionSearchTerm.trim(), 'Выберите учебное заведение из списка или сотрите написанное'),
  [Step.StudentCourse]: (_, { studentCourse }) =>
    require(studentCourse.value !== StudentCourse.NOT_SET, 'Необходимо указать курс студента'),
  [Step.ContactName]: ({ contactName }, { clientIsTutee }) =>
    requireAll({
      contactName: require(contactName, 'Необходимо указать ваше имя'),
      clientIsTutee: require(clientIsTutee.value !== YesNo.NOT_SET, 'Необходимо указать, кто будет заниматься'),
    }),
  [Step.SubjectDivisions]: ({ subjectDivisionIds }) =>
    require(valueIsArrayAndHasLength(subjectDivisionIds), 'Необходимо выбрать раздел предмета'),
  [Step.SubjectAdditions]: ({ subjectAdditionIds }, { subjectAdditionFreeText }) =>
    require(valueIsArrayAndHasLength(subjectAdditionIds) ||
      subjectAdditionFreeText.value, 'Необходимо указать цель занятий'),
  [Step.DeadlineForExam]: (_, { deadlineForExam }) =>
    require(deadlineForExam.value !== DeadlineForExam.NOT_SET, 'Необходимо указать, сколько осталось до экзамена'),
  [Step.PlannedLessonNumber]: ({ plannedLessonNumber }) =>
    require(plannedLessonNumber !== PlannedLessonNumber.NOT_SET, 'Необходимо указать, как долго планируете заниматься'),
  [Step.KnowledgeLevel]: ({ knowledgeLevel }) =>
    require(knowledgeLevel !== KnowledgeLevelId.NOT_SET, 'Необходимо выбрать уровень владения языком'),
  [Step.LessonPlace]: ({ lessonPlace }) =>
    require(lessonPlace !== LessonPlace.NOT_SET, 'Необходимо указать, где будете заниматься'),
  [Step.Area]: ({ areaId }) => require(areaId, AREA),
  [Step.AreaDistrict]: (order, _, state) => checkAreaDistrict(order, state),
  [Step.ShowTeachersNearbyPupilAddress]: (_, properties) => checkPupilAddress(properties),
  /** Without usual prices to choose from, the fields are filled in from the start. */
  [Step.MinMaxPrice]: ({ minPrice }, _, { priceRangesWithNumberOfTeachers: bands }) =>
    require(!bands.length || valueIsNumber(minPrice), 'Необходимо указать желаемую стоимость занятий'),
  [Step.Phone]: ({ phone }) => require(phone, 'Необходимо указать номер телефона'),
};

/** The current step, and what is missing there, if anything. */
export const getStepValidity = (state: CreateOrderState) => {
  const { steps, stepIndex, orderParams, orderParamsAdditionalPropertiesObject } = state;
  const step = steps[stepIndex];
  return { step, stepValidity: step && CHECKS[step]?.(orderParams, orderParamsAdditionalPropertiesObject, state) };
};

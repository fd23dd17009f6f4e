// What teachers read of an order that the wizard made. An order that its client edits later is worded elsewhere.

import { YesNo } from '../../../enums';
import {
  buildOrFallBack,
  getChosenNames,
  getDayOfWeeksAndHoursText,
  getInstitutionText,
  isSchoolPupilCategoryId,
} from '../../../orderParams';
import {
  DEADLINE_FOR_EXAM_MAP,
  KNOWLEDGE_LEVEL_MAP,
  PUPIL_CATEGORY_ID_MAP,
  SEX_TEXTS_MAP,
  STUDENT_COURSE_MAP,
} from '../../../orderParams/constants';
import type { CreateOrderState } from './state';

/**
 * Both builders take this slice, so the whole wizard state can be passed to either. The one for
 * the purpose also needs `additions` and `divisions`, because the state keeps only ids of these
 * and the names are looked up in the lists.
 */
type Order = Pick<CreateOrderState, 'orderParams' | 'orderParamsAdditionalPropertiesObject'>;

/** A value that is not set (0, null or "") has no text, and no line. */
const headed = (heading: string, text: string | number | null | undefined) => (text ? `${heading}: ${text}` : '');

/**
 * Empty pieces go first, so an unanswered question leaves neither a blank line nor a stray full
 * stop. The separator stands only between pieces: ['A', '', 'B'] gives "A.", a line break and "B",
 * with no full stop at the end.
 */
const join = (pieces: readonly string[]) => pieces.filter(Boolean).join('.\n');

/** The wishes and circumstances. */
export const getOrderParamsInformationField = ({
  orderParams: { pupilCategoryId, teacherSex },
  orderParamsAdditionalPropertiesObject: properties,
}: Order) =>
  buildOrFallBack(
    () =>
      join([
        isSchoolPupilCategoryId(pupilCategoryId) && properties.clientIsTutee.value === YesNo.YES
          ? 'Школьник ищет репетитора самостоятельно'
          : '',
        headed('Пол репетитора', SEX_TEXTS_MAP.get(teacherSex)),
        getDayOfWeeksAndHoursText(properties.daysOfWeeksAndHours.value ?? {}),
        getInstitutionText(properties.educationalInstitution.value),
        headed('Адрес ученика', properties.pupilAddress.value?.value),
        headed('Как далеко могу ехать к репетитору', properties.travelDistanceOfThePupil.value),
      ]),
    '',
  );

/** What the lessons are for. */
export const getOrderParamsPurposeField = ({
  orderParams: { subjectDivisionIds, subjectAdditionIds, knowledgeLevel, pupilCategoryId },
  orderParamsAdditionalPropertiesObject: { subjectAdditionFreeText, deadlineForExam, studentCourse },
  additions,
  divisions,
}: Order & Pick<CreateOrderState, 'additions' | 'divisions'>) =>
  buildOrFallBack(() => {
    // Picked purposes come before the client's own words. Either may be empty, so they are
    // filtered before the comma is put in; with both empty the text is "" and `headed` drops the
    // whole line.
    const goals = [getChosenNames(subjectAdditionIds, additions), subjectAdditionFreeText.value];
    // The order here is the order of the lines in the text. Each `value && MAP…` stops at an unset
    // value and hands it to `headed`, which turns it into "", so the maps are not asked about an
    // answer that was not given.
    return join([
      headed('Разделы', getChosenNames(subjectDivisionIds, divisions)),
      headed('Уровень знаний', knowledgeLevel && KNOWLEDGE_LEVEL_MAP[knowledgeLevel]),
      headed('Цели', goals.filter(Boolean).join(', ')),
      headed('До экзамена осталось', deadlineForExam.value && DEADLINE_FOR_EXAM_MAP[deadlineForExam.value]),
      headed('Категория ученика', pupilCategoryId && PUPIL_CATEGORY_ID_MAP.get(pupilCategoryId)),
      headed('Курс студента', studentCourse.value && STUDENT_COURSE_MAP[studentCourse.value]),
    ]);
  }, '');

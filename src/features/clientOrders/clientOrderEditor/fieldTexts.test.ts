import { expect, it } from 'vitest';
import { propertiesWith } from '../../../../tools/propertiesWith';
import type { AdditionalPropertyValues, OrderForClient } from '../../../api';
import { DayOfWeek, KnowledgeLevelId, LessonsPerWeek, Sex, StudentCourse, TeacherStatus, YesNo } from '../../../enums';
import { ClientOrderEditorFields } from './fields';
import {
  getClientOrderEditorFieldsFieldButtonText,
  getClientOrderEditorFieldsFieldHeading,
  getClientOrderEditorFieldsFieldText,
} from './fieldTexts';

const ORDER = { subjectAdditions: [], teacherSex: Sex.NEVER_MIND } as unknown as OrderForClient;

const textOf = (field: string, order: Partial<OrderForClient>, values: Partial<AdditionalPropertyValues> = {}) =>
  getClientOrderEditorFieldsFieldText({
    field,
    order: { ...ORDER, ...order },
    orderParamsAdditionalPropertiesObject: propertiesWith(values),
  });

const onDay = (value: DayOfWeek, name: string, hours: number[]) => ({ [value]: { name, value, hours } });
const onMonday = (...hours: number[]) => ({
  daysOfWeeksAndHours: onDay(DayOfWeek.MONDAY, 'Понедельник', hours),
});

it.each<[string, Partial<OrderForClient>, Partial<AdditionalPropertyValues>, string | null]>([
  [
    'LessonPlaceDistrict',
    { lessonPlacePupil: true, lessonPlaceTeacher: true, lessonPlaceRemote: true },
    {},
    'онлайн, на дому у ученика, у репетитора',
  ],
  ['MinMaxPrice', { minPrice: 1000, maxPrice: 0 }, {}, 'от 1000 ₽.'],
  ['MinMaxPrice', { minPrice: 700, maxPrice: 2500 }, {}, 'от 700 ₽. до 2500 ₽.'],
  ['MinMaxAge', { teacherAgeFrom: 25, teacherAgeTo: 50 }, {}, 'от 25 до 50'],
  ['TeacherSex', { teacherSex: Sex.NOT_SET }, {}, 'мужской, женский'],
  [
    'TeacherStatus',
    { teacherStatuses: [TeacherStatus.NOT_SET, TeacherStatus.STUDENT, TeacherStatus.SCHOOL_TEACHER] },
    {},
    'студент, школьный учитель',
  ],
  ['LessonsPerWeek', { lessonsPerWeek: LessonsPerWeek.ANY }, {}, null],
  ['LessonsPerWeek', { lessonsPerWeek: LessonsPerWeek.TWO_THREE }, {}, '2-3'],
  ['KnowledgeLevel', { pupilKnowledgeLvl: KnowledgeLevelId.BASIC }, {}, 'с нуля'],
  [
    'SubjectAddition',
    { subjectAdditions: [{ id: 1, name: 'ЕГЭ' }] },
    { subjectAdditionFreeText: 'олимпиада' },
    'ЕГЭ, олимпиада',
  ],
  ['EducationalInstitution', {}, { educationalInstitution: 'МГУ' }, 'МГУ'],
  ['StudentCourse', {}, { studentCourse: StudentCourse.EIGHTH }, '8'],
  ['CurrentScoresOnTheExam', {}, { currentScoresOnTheExam: '85' }, '85 баллов'],
  ['AppointTeacherToOrderWithoutClient', {}, { appointTeacherToOrderWithoutClient: YesNo.NO }, 'Не разрешаю'],
  ['DaysOfWeeksAndHours', {}, onMonday(11, 9, 10, 15), 'Понедельник: 9-11, 15'],
  ['DaysOfWeeksAndHours', {}, onMonday(8, 8), 'Понедельник: 8'],
  ['DaysOfWeeksAndHours', {}, onMonday(23, 0), 'Понедельник: 0, 23'],
  [
    'DaysOfWeeksAndHours',
    {},
    {
      daysOfWeeksAndHours: {
        ...onDay(DayOfWeek.SUNDAY, 'Воскресенье', [18]),
        ...onDay(DayOfWeek.FRIDAY, 'Пятница', []),
        ...onMonday(9, 10, 14).daysOfWeeksAndHours,
      },
    },
    'Понедельник: 9-10, 14. Воскресенье: 18',
  ],
  ['constructor', {}, {}, null],
])('%s of an order with %j and %j: %s', (field, order, values, text) => {
  expect(textOf(field, order, values)).toBe(text);
});

it('an order that says nothing has a text for no field', () => {
  const fields = Object.values(ClientOrderEditorFields);
  expect(fields.filter((field) => textOf(field, {}))).toEqual([]);
  expect(fields.filter((field) => textOf(field, {}) === '')).toEqual(['MinMaxAge']);
});

it('a field that there is not has neither a heading nor a button', () => {
  expect(getClientOrderEditorFieldsFieldHeading({ field: 'constructor' })).toBe('');
  expect(getClientOrderEditorFieldsFieldButtonText({ field: 'constructor' })).toBe('');
  expect(getClientOrderEditorFieldsFieldButtonText({ field: 'Area' })).toBe('Регион');
});

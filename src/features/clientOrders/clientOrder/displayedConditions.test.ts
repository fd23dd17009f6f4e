import { expect, it } from 'vitest';
import { propertiesWith } from '../../../../tools/propertiesWith';
import type { AdditionalPropertyValues, OrderForClient } from '../../../api';
import { DayOfWeek, Sex, StudentCourse } from '../../../enums';
import {
  getOrderDisplayedConditions,
  type ClientOrderDisplayedConditionsPropName as Name,
} from './displayedConditions';

const ORDER = { subjectDivisions: [], subjectAdditions: [], teacherSex: Sex.NEVER_MIND } as unknown as OrderForClient;

const named = (...names: string[]) => names.map((name, id) => ({ id, name }));

const textsOf = (order: Partial<OrderForClient>, values: Partial<AdditionalPropertyValues>) => {
  const rows = getOrderDisplayedConditions({
    order: { ...ORDER, ...order },
    orderParamsAdditionalPropertiesObject: propertiesWith(values),
  });
  return Object.fromEntries(Object.entries(rows).map(([name, { text }]) => [name, text]));
};

it.each<[Partial<OrderForClient>, Partial<AdditionalPropertyValues>, Partial<Record<Name, string>>]>([
  [{ subject: null }, {}, {}],
  [{ teacherSex: Sex.NOT_SET }, {}, { TeacherSex: 'мужской, женский' }],
  [{ minPrice: 0, maxPrice: 2000 }, {}, { MinMaxPrice: 'до 2000 ₽' }],
  [{ minPrice: 500, maxPrice: 2000 }, {}, { MinMaxPrice: 'от 500 ₽ до 2000 ₽' }],
  [
    { subjectDivisions: named(' Алгебра ', 'Геометрия') },
    { subjectAdditionFreeText: 'олимпиада' },
    { SubjectDivisions: 'Алгебра, Геометрия', SubjectAdditions: 'олимпиада' },
  ],
  [{ lessonPlacePupil: true, lessonPlaceRemote: true }, {}, { LessonPlace: 'онлайн, у ученика' }],
  [
    {},
    { educationalInstitution: 'МГУ', studentCourse: StudentCourse.THIRD },
    { EducationalInstitution: 'МГУ', StudentCourse: '3' },
  ],
  [
    {},
    {
      daysOfWeeksAndHours: {
        [DayOfWeek.MONDAY]: { name: 'понедельник', value: DayOfWeek.MONDAY, hours: [9, 10] },
      },
    },
    { DaysOfWeeksAndHours: 'Пн: 9:00 - 11:00' },
  ],
])('an order with %j and %j says %j', (order, properties, expected) => {
  expect(textsOf(order, properties)).toEqual(expected);
});

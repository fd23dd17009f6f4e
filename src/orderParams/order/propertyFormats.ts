// How the value of each additional property is written in the list that travels.

import type {
  AdditionalPropertyValues,
  OrderParamsAdditionalPropertiesObject,
  OrderParamsAdditionalProperty,
} from '../../api/records/orderParams';
import { DeadlineForExam, ExamPreparationLevel, StudentCourse, TypeOfMathExam, YesNo } from '../../enums';

type TravellingValue = Pick<OrderParamsAdditionalProperty, 'value' | 'jsonValue'>;

type Codec<Value> = {
  /** Gives the initial value for anything that the property cannot hold. */
  read: (received: TravellingValue, initialValue: Value) => Value;
  write: (value: Value) => TravellingValue;
};

const text: Codec<string> = {
  read: ({ value }, initialValue) => (typeof value === 'string' ? value : initialValue),
  write: (value) => ({ value, jsonValue: null }),
};

/** Travels as the decimal text of its number. */
const memberOf = <Member extends number>(members: Readonly<Record<string, Member | string>>): Codec<Member> => ({
  read: ({ value }, initialValue) =>
    Object.values(members).find((member): member is Member => typeof member === 'number' && String(member) === value) ??
    initialValue,
  write: (value) => ({ value: String(value), jsonValue: null }),
});

const listOf = <Item>(): Codec<readonly Item[]> => ({
  read: ({ jsonValue }, initialValue) => [...(Array.isArray(jsonValue) ? jsonValue : initialValue)],
  write: (value) => ({ value: null, jsonValue: value }),
});

/** The server keeps records as they were saved, so one that comes under a property's name is of that property's type. */
const isRecord = <Kind extends object>(value: unknown): value is Kind =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const copyOf = <Value extends object | string | null>(value: Value): Value =>
  isRecord<Value & object>(value) ? { ...value } : value;

const record = <Value extends object | null>(): Codec<Value> => ({
  read: ({ jsonValue }, initialValue) =>
    isRecord<Value & object>(jsonValue) ? { ...jsonValue } : copyOf(initialValue),
  write: (value) => ({ value: null, jsonValue: value }),
});

/** Either the pupil's own words or a record that was chosen from a search. */
const textOrRecord = <Value extends object>(): Codec<string | Value | null> => ({
  read: ({ value, jsonValue }, initialValue) => {
    if (typeof value === 'string' && (jsonValue ?? null) === null) return value;
    if (!value && isRecord<Value>(jsonValue)) return { ...jsonValue };
    return copyOf(initialValue);
  },
  write: (value) => (typeof value === 'string' ? { value, jsonValue: null } : { value: null, jsonValue: value }),
});

/** How each additional property of an order travels, in the order in which they are sent. */
export const ADDITIONAL_PROPERTY_CODECS: {
  readonly [Name in keyof AdditionalPropertyValues]: Codec<AdditionalPropertyValues[Name]>;
} = {
  subjectDivisionFreeText: text,
  subjectAdditionFreeText: text,
  purposesData: listOf(),
  purposesFreeText: text,
  travelDistanceOfThePupil: text,
  showTeachersNearbyPupil: memberOf(YesNo),
  daysOfWeeksAndHours: record(),
  comments: text,
  pupilAddress: record(),
  studentCourse: memberOf(StudentCourse),
  examPreparationLevel: memberOf(ExamPreparationLevel),
  deadlineForExam: memberOf(DeadlineForExam),
  currentScoresOnTheExam: text,
  desiredScoresOnTheExam: text,
  typeOfMathExam: memberOf(TypeOfMathExam),
  phoneCounselingNeeded: memberOf(YesNo),
  answersToQuestionsInTheChat: listOf(),
  educationalInstitution: textOrRecord(),
  appointTeacherToOrderWithoutClient: memberOf(YesNo),
  clientIsTutee: memberOf(YesNo),
};

/** One property as it travels to the server. */
export const writeProperty = <Name extends keyof AdditionalPropertyValues>(
  properties: OrderParamsAdditionalPropertiesObject,
  name: Name,
): OrderParamsAdditionalProperty => {
  const { id, value, ordinal, propertyGroup } = properties[name];
  return { id, name, ...ADDITIONAL_PROPERTY_CODECS[name].write(value), ordinal, propertyGroup };
};

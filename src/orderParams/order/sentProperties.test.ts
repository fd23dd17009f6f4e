/*
 * Tests both directions of the additional properties: what each received value becomes, what
 * stands in for an unusable one, which list is sent, and how a failure halfway is reported.
 */
import { describe, expect, it, vi } from 'vitest';
import type {
  AdditionalPropertyValues,
  OrderParamsAdditionalPropertiesObject,
  OrderParamsAdditionalProperty,
} from '../../api/records/orderParams';
import { DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT as DEFAULTS, PURPOSES } from '../constants';
import '../frozenVocabulary';
import { getOrderParamsAdditionalPropertiesFromObject, parseOrderParamsAdditionalProperties } from './sentProperties';

/**
 * Both value fields start as null, so a row of the table names only what it is about.
 */
const received = (name: string, rest: Partial<OrderParamsAdditionalProperty>) => ({
  id: 7,
  name,
  value: null,
  jsonValue: null,
  ordinal: 2,
  propertyGroup: 3,
  ...rest,
});

const school = { id: 40, name: 'Школа № 57', shortName: '57', locality: { id: 1, name: 'Москва' } };

describe('a received list', () => {
  // These four values differ from the defaults, so that a fallback can be seen to come from the
  // object passed in.
  const initial: OrderParamsAdditionalPropertiesObject = {
    ...DEFAULTS,
    clientIsTutee: { ...DEFAULTS.clientIsTutee, value: 2 },
    purposesData: { ...DEFAULTS.purposesData, value: [PURPOSES.FOR_WORK] },
    educationalInstitution: { ...DEFAULTS.educationalInstitution, value: 'лицей' },
    comments: { ...DEFAULTS.comments, value: 'вечером' },
  };

  // An enumerated value must match the exact text of a member: '1' gives 1, but '01' and ' 1' fall
  // back to 2. Empty text is a value and empties the property, while null falls back. An
  // institution with both a text and a record is ambiguous and gives 'лицей'; with empty text the
  // record wins.
  it.each<[name: keyof AdditionalPropertyValues, Partial<OrderParamsAdditionalProperty>, value: unknown]>([
    ['comments', { value: '' }, ''],
    ['comments', { value: null }, 'вечером'],
    ['clientIsTutee', { value: '1' }, 1],
    ['clientIsTutee', { value: '0' }, 0],
    ['clientIsTutee', { value: '7' }, 2],
    ['clientIsTutee', { value: '01' }, 2],
    ['clientIsTutee', { value: ' 1' }, 2],
    ['clientIsTutee', { value: 'YES' }, 2],
    ['phoneCounselingNeeded', { value: '2' }, 2],
    ['purposesData', { jsonValue: [] }, []],
    ['purposesData', { jsonValue: { 0: PURPOSES.OTHER } }, [PURPOSES.FOR_WORK]],
    ['daysOfWeeksAndHours', { jsonValue: null }, DEFAULTS.daysOfWeeksAndHours.value],
    ['pupilAddress', { jsonValue: null }, null],
    ['educationalInstitution', { value: 'МГТУ' }, 'МГТУ'],
    ['educationalInstitution', { value: '' }, ''],
    ['educationalInstitution', { jsonValue: school }, school],
    ['educationalInstitution', { value: '', jsonValue: school }, school],
    ['educationalInstitution', { value: 'МГТУ', jsonValue: school }, 'лицей'],
    ['educationalInstitution', {}, 'лицей'],
  ])('gives %s, received as %o, the value %o', (name, travelling, value) => {
    const properties = parseOrderParamsAdditionalProperties({
      orderParamsAdditionalProperties: [received(name, travelling)],
      initialOrderParamsAdditionalPropertiesObject: initial,
    });
    // Compares the whole object, which also proves that no other property was touched and that id,
    // ordinal and group come from the received element.
    expect(properties).toEqual({ ...initial, [name]: { id: 7, name, value, ordinal: 2, propertyGroup: 3 } });
  });

  // The name 'toString' is found on any object by inheritance, so it shows that only the table's
  // own names are accepted.
  it('is read to its end past empty elements and unknown names; the later of two wins', () => {
    const properties = parseOrderParamsAdditionalProperties({
      orderParamsAdditionalProperties: [
        received('comments', { value: 'днём' }),
        null,
        received('toString', { value: '1' }),
        received('comments', { value: 'утром' }),
      ],
    });
    // Only the value is checked here, because id, ordinal and group are those received.
    expect(properties).toEqual({ ...DEFAULTS, comments: expect.objectContaining({ value: 'утром' }) });
  });

  it('may be missing', () => {
    expect(parseOrderParamsAdditionalProperties({ orderParamsAdditionalProperties: null })).toEqual(DEFAULTS);
  });
});

// The list has the order of the codec table; moving an entry there breaks this test. Each property
// fills one of the two value fields, and an unset address or institution leaves both null.
it('sends all properties in a fixed order, enumerated values as text', () => {
  const sent = getOrderParamsAdditionalPropertiesFromObject({ orderParamsAdditionalPropertiesObject: DEFAULTS });
  const days = DEFAULTS.daysOfWeeksAndHours.value;

  expect(sent.map(({ name, value, jsonValue }) => [name, value, jsonValue])).toEqual([
    ['subjectDivisionFreeText', '', null],
    ['subjectAdditionFreeText', '', null],
    ['purposesData', null, []],
    ['purposesFreeText', '', null],
    ['travelDistanceOfThePupil', '', null],
    ['showTeachersNearbyPupil', '0', null],
    ['daysOfWeeksAndHours', null, days],
    ['comments', '', null],
    ['pupilAddress', null, null],
    ['studentCourse', '0', null],
    ['examPreparationLevel', '0', null],
    ['deadlineForExam', '0', null],
    ['currentScoresOnTheExam', '', null],
    ['desiredScoresOnTheExam', '', null],
    ['typeOfMathExam', '0', null],
    ['phoneCounselingNeeded', '0', null],
    ['answersToQuestionsInTheChat', null, []],
    ['educationalInstitution', null, null],
    ['appointTeacherToOrderWithoutClient', '0', null],
    ['clientIsTutee', '0', null],
  ]);
});

// The list comes back even when it is cut short, so its length alone would not warn a caller.
it('tells whoever wants to save that the list to send is not whole', () => {
  // Silences the expected message and records it.
  const consoleError = vi.spyOn(console, 'error').mockReturnValue();
  const onFailure = vi.fn();
  // Stringifying drops the undefined comments, and the untyped result of parsing lets the
  // incomplete object pass the compiler.
  const damaged: OrderParamsAdditionalPropertiesObject = JSON.parse(
    JSON.stringify({ ...DEFAULTS, comments: undefined }),
  );

  const sent = getOrderParamsAdditionalPropertiesFromObject({
    orderParamsAdditionalPropertiesObject: damaged,
    onFailure,
  });

  // Comments is eighth in the sending order: seven properties are written before the missing one
  // throws.
  expect(sent).toHaveLength(7);
  expect(onFailure).toHaveBeenCalledOnce();
  // The space at the end shows that the error's own message was appended; its wording depends on
  // the engine and is not checked.
  expect(consoleError).toHaveBeenCalledWith(
    expect.stringContaining('заявки из объекта. getOrderParamsAdditionalPropertiesFromObject. '),
  );
  consoleError.mockRestore();
});

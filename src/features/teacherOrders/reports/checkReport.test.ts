import { expect, it } from 'vitest';
import { type ReportField, ReportFieldDataType, ReportFieldType, ReportFieldValidatorType } from '../../../api';
import { checkReport } from './checkReport';

const { String: Text, Date: Day, Time, Integer, Float, Money } = ReportFieldDataType;
const { Required, MinValue, MaxValue } = ReportFieldValidatorType;

const field = (dataType: ReportFieldDataType, value: ReportField['value'], ...checks: [string, unknown?][]) =>
  ({
    id: 1,
    label: 'Поле',
    dataType,
    type: ReportFieldType.TextInput,
    value,
    validators: checks.map(([type, valueToCompare = null]) => ({
      type,
      valueToCompare,
      validationErrorTemplate: `'Поле' ${type}`,
    })),
  }) as ReportField;

it.each([
  [Text, ' \n', Required, null, false],
  [Text, 'да', Required, null, true],
  [Text, '1', MinValue, 5, true],
  [Float, 1, MinValue, 5, true],
  [Integer, 0, Required, null, false],
  [Integer, 8, MaxValue, '7', false],
  [Integer, 7, MaxValue, '7', true],
  [Integer, 'семь', MaxValue, '7', false],
  [Integer, 7, MinValue, 'нет', true],
  [Money, '', MinValue, 0, true],
  [Money, '', MinValue, 1, false],
  [Day, '', MinValue, '10.03.2026 00:00:00', false],
  [Day, '2026-03-09T00:00:00', MinValue, '10.03.2026 00:00:00', false],
  [Day, '2026-03-10T00:00:00', MinValue, '10.03.2026 00:00:00', true],
  [Day, '2026-03-09T00:00:00', MinValue, '10.03.2026 10:00:00', false],
  [Day, '2026-03-10T00:00:00', MinValue, '10.03.2026 10:00:00', true],
  [Day, '2026-03-10T00:00:00', MinValue, 'завтра', true],
  [Time, '', MaxValue, '21:00:00', false],
  [Time, '21:00:00', MaxValue, '21:00:00', true],
  [Time, '21:01:00', MaxValue, '21:00:00', false],
])('%s "%s", %s %s: passes %s', (dataType, value, check, bound, passes) => {
  expect(checkReport([field(dataType, value, [check, bound])])).toEqual(passes ? {} : { 0: check });
});

it('tells each failed check of a field on a line of its own, without the quoted name', () => {
  const invalid = checkReport([field(Text, 'да'), field(Money, 0, [Required], [MinValue, 200])]);
  expect(invalid).toEqual({ 1: 'Required\nMinValue' });
});

import {
  type ReportField,
  ReportFieldDataType,
  type ReportFieldValidator,
  ReportFieldValidatorType,
} from '../../../api';
import { dayjs } from '../../../app/dates';

/** The messages of the fields that can't be sent so, by the field's position in the form. */
export type InvalidFields = { [position in number]?: string };

type Value = ReportField['value'];

const isEmpty = (value: Value) => !value || !String(value).trim();

/** How far the value lies above the bound. When the server's bound can't be read, that is NaN, and the field passes. */
const differences: { [type in ReportFieldDataType]?: (value: Value, bound: Value) => number } = {
  [ReportFieldDataType.Date]: (value, bound) => dayjs(value).diff(dayjs(String(bound), 'DD.MM.YYYY HH:mm:ss'), 'day'),
  [ReportFieldDataType.Time]: (value, bound) =>
    dayjs(String(value), 'HH:mm:ss').diff(dayjs(String(bound), 'HH:mm:ss'), 'minute'),
  [ReportFieldDataType.Money]: (value, bound) => Number(value) - Number(bound),
  [ReportFieldDataType.Integer]: (value, bound) => Number(value) - Number(bound),
};

const isReadable = ({ dataType, value }: ReportField) => {
  if (dataType === ReportFieldDataType.Date || dataType === ReportFieldDataType.Time) return !isEmpty(value);
  return Number.isFinite(Number(value));
};

const fails = (field: ReportField, { type, valueToCompare }: ReportFieldValidator) => {
  if (type === ReportFieldValidatorType.Required) return isEmpty(field.value);
  const difference = differences[field.dataType];
  if (!difference) return false;
  if (!isReadable(field)) return true;
  const above = difference(field.value, valueToCompare);
  return type === ReportFieldValidatorType.MinValue ? above < 0 : above > 0;
};

/** The server's templates name the field in quotes; it stands above the message anyway. */
const toMessage = (template: string) => template.replace(/'[^']+'\s/g, '');

export const checkReport = (fields: ReportField[]): InvalidFields => {
  const invalid: InvalidFields = {};
  for (const [position, field] of fields.entries()) {
    const failed = field.validators.filter((validator) => fails(field, validator));
    if (failed.length) {
      invalid[position] = failed.map((validator) => toMessage(validator.validationErrorTemplate)).join('\n');
    }
  }
  return invalid;
};

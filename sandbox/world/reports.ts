/*
 * Makes the reports that teachers have already sent about their orders, and the forms for sending
 * new ones. Past reports are derived from relations, the links between teachers and orders, while
 * the forms are fixed apart from the earliest lesson date, which depends on the given moment. The
 * field helper fills in what most fields share, so each form states only what differs.
 */
import type { Dayjs } from 'dayjs';
import {
  type ReportField,
  ReportFieldDataType,
  ReportFieldType,
  type ReportFieldValidator,
  ReportFieldValidatorType,
  type ReportOption,
} from '../../src/api/records';
import type { Relation } from './orders';

/**
 * The date is copied from the relation's relevanceDate, and the text is the same in every sample
 * report.
 */
export type Report = { orderId: number; teacherId: number; date: string; text: string };

/** Every second order that teachers have taken was reported on. */
export const createReports = (relations: Relation[]): Report[] =>
  relations
    .filter(({ taken, orderId }) => taken && orderId % 2 === 0)
    .map(({ orderId, teacherId, relevanceDate }) => ({
      orderId,
      teacherId,
      date: relevanceDate,
      text: 'Договорились о занятии.',
    }));

/**
 * One object shared by all fields that use it, so don't change it in place. {PropertyName} is
 * ordinary text here, not a template literal, and goes out unreplaced.
 */
const required: ReportFieldValidator = {
  type: ReportFieldValidatorType.Required,
  valueToCompare: null,
  validationErrorTemplate: "'{PropertyName}' Заполните это поле",
};

/**
 * What is given wins over the defaults, and validators are replaced, not merged. A field with its
 * own list must therefore name required again, as the lesson date does; an empty list makes the
 * field optional, and leaving validators out, as in field 31, makes it required.
 */
const field = (given: Pick<ReportField, 'id' | 'label' | 'dataType'> & Partial<ReportField>): ReportField => ({
  type: ReportFieldType.TextInput,
  value: null,
  validators: [required],
  ...given,
});

/** The forms that can be sent for any taken order; together they have every kind of field. */
export const createReportOptions = (now: Dayjs): ReportOption[] => {
  // Midnight at the start of the day, so that a lesson later or even earlier today still passes
  // the minimum. It is fixed when the forms are created, so they need creating anew to follow the
  // calendar.
  const today = now.startOf('day').format('DD.MM.YYYY HH:mm:ss');
  // Field ids are the form's id times ten plus the field's place, as in 21 for the first field of
  // form 2. valueToCompare may be a string or a number: the price has 200, the lessons per week
  // '7'.
  return [
    {
      id: 1,
      name: 'Договорились о занятии',
      reportFields: [
        field({
          id: 11,
          label: 'Дата занятия',
          dataType: ReportFieldDataType.Date,
          validators: [
            required,
            {
              type: ReportFieldValidatorType.MinValue,
              valueToCompare: today,
              validationErrorTemplate: "'{PropertyName}' Дата не может быть в прошлом",
            },
          ],
        }),
        field({
          id: 12,
          label: 'Время занятия',
          dataType: ReportFieldDataType.Time,
          validators: [
            required,
            {
              type: ReportFieldValidatorType.MinValue,
              valueToCompare: '07:00:00',
              validationErrorTemplate: "'{PropertyName}' Не раньше 7 часов",
            },
          ],
        }),
        field({
          id: 13,
          label: 'Комментарий',
          dataType: ReportFieldDataType.String,
          type: ReportFieldType.TextArea,
          validators: [],
        }),
      ],
    },
    {
      id: 2,
      name: 'Первое занятие проведено',
      reportFields: [
        field({
          id: 21,
          label: 'Стоимость занятия',
          dataType: ReportFieldDataType.Money,
          validators: [
            required,
            {
              type: ReportFieldValidatorType.MinValue,
              valueToCompare: 200,
              validationErrorTemplate: "'{PropertyName}' Не меньше 200 рублей",
            },
          ],
        }),
        field({
          id: 22,
          label: 'Занятий в неделю',
          dataType: ReportFieldDataType.Integer,
          value: 1,
          validators: [
            required,
            {
              type: ReportFieldValidatorType.MaxValue,
              valueToCompare: '7',
              validationErrorTemplate: "'{PropertyName}' Не больше 7",
            },
          ],
        }),
        field({ id: 23, label: 'Длительность, ч', dataType: ReportFieldDataType.Float, value: 1.5, validators: [] }),
      ],
    },
    {
      id: 3,
      name: 'Клиент отказался',
      reportFields: [
        field({ id: 31, label: 'Причина', dataType: ReportFieldDataType.String }),
        field({
          id: 32,
          label: 'Кто отказался',
          dataType: ReportFieldDataType.String,
          type: ReportFieldType.RadioButtonList,
          value: 'Клиент',
          validators: [],
        }),
        field({
          id: 33,
          label: 'Вернуть заявку',
          dataType: ReportFieldDataType.String,
          type: ReportFieldType.RadioButton,
          value: 'Да',
          validators: [],
        }),
      ],
    },
  ];
};

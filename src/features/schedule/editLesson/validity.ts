import { MINUTE } from '../../../app/utils';
import { LessonPaymentStatus } from '../../../enums';
import type { EditLessonState, LessonTime, LessonValidity } from './state';

const whatIsWrongWithTime = (time?: LessonTime) => {
  if (!time?.timeTo) return 'Укажите время начала и окончания занятия';
  if (time.timeFrom > time.timeTo) return 'Продолжительность указана некорректно';
  if (time.timeTo - time.timeFrom < 30 * MINUTE) return 'Минимальная продолжительность занятия 30 минут';
  return undefined;
};

const whatIsWrongWithPrice = ({ price, paymentStatus }: EditLessonState) => {
  if (paymentStatus !== LessonPaymentStatus.ToBePaid) return undefined;
  if (!price) return 'Укажите стоимость занятия';
  if (price < 200) return 'Минимальная стоимость занятия 200 рублей';
  return undefined;
};

/** Nothing where the form can be saved. */
export const findMistakes = (form: EditLessonState): LessonValidity | undefined => {
  const mistakes: LessonValidity = {};
  const time = whatIsWrongWithTime(form.lessonTime);
  const price = whatIsWrongWithPrice(form);
  if (!form.lessonCourse) mistakes.lessonCourse = 'Выберите ученика';
  if (!form.lessonTime?.date) mistakes.date = 'Укажите дату занятия';
  if (time) mistakes.time = time;
  if (price) mistakes.price = price;
  return Object.keys(mistakes).length ? mistakes : undefined;
};

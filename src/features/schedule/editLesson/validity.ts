import { DAY_END, MINUTE } from '../../../app/utils';
import { LessonPaymentStatus } from '../../../enums';
import { type EditLessonState, type LessonTime, type LessonValidity, toShownEnd } from './state';

const whatIsWrongWithTime = (time?: LessonTime) => {
  if (!time?.timeTo) return 'Укажите время начала и окончания занятия';
  if (time.timeFrom > time.timeTo) return 'Продолжительность указана некорректно';
  const end = time.timeTo === toShownEnd(DAY_END) ? DAY_END : time.timeTo;
  if (end - time.timeFrom < 30 * MINUTE) return 'Минимальная продолжительность занятия — 30 минут';
  return undefined;
};

const whatIsWrongWithPrice = ({ lessonCourse, price, paymentStatus }: EditLessonState) => {
  const { Free, Paid, ToBePaid } = LessonPaymentStatus;
  // For other pupils the form has no price.
  if (!lessonCourse?.isPaymentPerLessonRequired || paymentStatus === Free || paymentStatus === Paid) return undefined;
  // The server takes a lesson without a price for a free one.
  if (!price) return 'Укажите стоимость занятия';
  if (paymentStatus === ToBePaid && price < 200) return 'Минимальная стоимость занятия — 200 рублей';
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

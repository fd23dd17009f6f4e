import type { LessonCourse } from '../../../api';
import type { SetState } from '../../../app/store';
import { LessonPaymentStatus } from '../../../enums';
import { type EditLessonState, isStored, type LessonTime } from './state';

/** What is entered into the form, which takes away the message of that field. */
export const createFieldControls = (setState: SetState<EditLessonState>) => ({
  setLessonCourse: (lessonCourse: LessonCourse) =>
    setState((state) => ({
      ...state,
      lessonCourse,
      price: lessonCourse.lessonPrice,
      // What was ticked for another pupil may not even be shown with this one.
      paymentStatus: LessonPaymentStatus.None,
      validity: { ...state.validity, lessonCourse: '', price: '' },
    })),
  setLessonTime: (lessonTime: LessonTime) =>
    setState((state) => ({
      ...state,
      lessonTime,
      validity: {
        ...state.validity,
        ...(lessonTime.date && { date: '' }),
        ...(lessonTime.timeFrom && lessonTime.timeTo && { time: '' }),
      },
    })),
  setHometask: (hometask: string) => setState({ hometask }),
  setPrice: (price: number) => setState((state) => ({ ...state, price, validity: { ...state.validity, price: '' } })),
  toggleFreeLesson: () =>
    setState((state) => {
      const { lesson, lessonCourse, paymentStatus, validity } = state;
      const usualPrice = (isStored(lesson) ? lesson.price : lessonCourse?.lessonPrice) ?? 0;
      const isFree = paymentStatus !== LessonPaymentStatus.Free;
      return {
        ...state,
        paymentStatus: isFree ? LessonPaymentStatus.Free : LessonPaymentStatus.ToBePaid,
        price: isFree ? 0 : usualPrice,
        validity: { ...validity, price: '' },
      };
    }),
});

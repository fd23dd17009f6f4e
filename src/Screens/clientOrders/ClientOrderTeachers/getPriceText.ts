import type { OrderRelatedTeacher } from '../../../api';
import { LessonPlace } from '../../../enums';

type PricedTeacher = Pick<OrderRelatedTeacher, 'isExternalLessons' | 'isHomeLessons' | 'isRemoteLessons'> & {
  teachingSubjects: readonly {
    subject: { id: number };
    price: number;
    priceExternal: number;
    priceRemote: number;
  }[];
};

type PriceInput = { teacher: PricedTeacher; subjectId?: number; lessonPlace?: LessonPlace };

/** What lessons for the order cost, as one price or as a span. */
export const getPriceText = ({ teacher, subjectId, lessonPlace = LessonPlace.NOT_SET }: PriceInput) => {
  const taught = teacher.teachingSubjects.find(({ subject }) => subject.id === subjectId);
  if (!taught) return '';
  const places = [
    { place: LessonPlace.AT_PUPIL, isOffered: teacher.isExternalLessons, price: taught.priceExternal },
    { place: LessonPlace.AT_TEACHER, isOffered: teacher.isHomeLessons, price: taught.price },
    { place: LessonPlace.REMOTE, isOffered: teacher.isRemoteLessons, price: taught.priceRemote },
  ];
  // For several places his flags don't count: those that he offers have a price.
  const prices = places
    .filter(({ place, isOffered }) => (lessonPlace === place ? isOffered : lessonPlace & place))
    .flatMap(({ price }) => price || []);
  if (prices.length === 0) return '';
  const least = Math.min(...prices);
  const greatest = Math.max(...prices);
  return least === greatest ? `${least} ₽` : `${least} - ${greatest} ₽`;
};

import { getNumEnding } from '../texts/numEnding';

// Tags that a teacher has on a card and in an order's list alike. 0 gives none.

export const ONLY_ONLINE_TAG = 'Только онлайн';

export const getExperienceTag = (years: number | null | undefined) =>
  years ? `Стаж ${years} ${getNumEnding(years, ['год', 'года', 'лет'])}` : null;

export const getReviewsTag = (reviewCount: number | null | undefined) =>
  reviewCount ? `${reviewCount} ${getNumEnding(reviewCount, ['отзыв', 'отзыва', 'отзывов'])}` : null;

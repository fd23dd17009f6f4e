/*
 * Builds Russian phrases in which the noun agrees with its number, such as "возраст 21 год" or "5
 * отзывов".
 */
import { getNumEnding } from '../../orderParams';

/**
 * The forms go in the order for 1, 2 and 5.
 */
const counted = (number: number, ...forms: [string, string, string]) => `${number} ${getNumEnding(number, forms)}`;

export const getAgeText = (age: number) => `возраст ${counted(age, 'год', 'года', 'лет')}`;

export const getExperienceText = (experience: number) => `стаж ${counted(experience, 'год', 'года', 'лет')}`;

export const getReviewCountText = (count: number) => counted(count, 'отзыв', 'отзыва', 'отзывов');

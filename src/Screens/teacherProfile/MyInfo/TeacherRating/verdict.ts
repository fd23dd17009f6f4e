import type { TeacherRatingData } from '../../../../api';
import { Palette } from '../../../../app/theme';

type Verdict = { ratingColor: string; ratingDescription: string };

/** What the teacher's rating is worth, in a word and a colour. */
export const getRatingColorAndDescription = ({ totalRating, goodValue, mediumValue }: TeacherRatingData): Verdict => {
  if (totalRating >= mediumValue && totalRating < goodValue) {
    return { ratingColor: Palette.Warning(), ratingDescription: 'средний' };
  }
  if (totalRating < mediumValue) return { ratingColor: Palette.Danger(), ratingDescription: 'низкий' };
  return { ratingColor: Palette.Success(), ratingDescription: 'высокий' };
};

const SHORT = 4;

/** Short numbers stay as they are; of long ones so many decimals are left, without zeros at the end. */
export const toFixed = (value: number, decimals = 1) => {
  const text = String(value);
  return text.length > SHORT ? String(Number(value.toFixed(decimals))) : text;
};

/*
 * Draws star ratings, whole, fractional, zero and on a scale of ten, beside the five-grade choice.
 */
import { FiveGradeScaleSelect, StarRating } from '../../src/widgets';
import { Kept, nothing, type States } from '../exhibit';

/**
 * Called without an argument it starts from undefined, which stands for no grade; only the grade
 * of the chosen object is kept.
 */
const grades = (from?: number) => (
  <Kept from={from}>
    {(grade, change) => <FiveGradeScaleSelect grade={grade} onSetGrade={(chosen) => change(chosen.grade)} />}
  </Kept>
);

export const states: States = {
  'StarRating, 3.5': <StarRating rating={3.5} />,
  'StarRating, 5': <StarRating rating={5} />,
  'StarRating, 0': <StarRating rating={0} />,
  'StarRating, 7 of 10': <StarRating rating={7} scale={10} />,
  'FiveGradeScaleSelect, no grade yet': grades(),
  'FiveGradeScaleSelect, 3': grades(3),
  'FiveGradeScaleSelect, disabled': <FiveGradeScaleSelect grade={5} disabled onSetGrade={nothing} />,
};

export { FiveGradeScaleSelect } from './FiveGradeScaleSelect';
export { StarRating } from './StarRating';

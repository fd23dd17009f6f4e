export { FiveGradeScaleSelect, getGradeColor } from './FiveGradeScaleSelect';
export { StarRating } from './StarRating';
export { Stars } from './Stars';

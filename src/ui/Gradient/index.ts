export { Card } from './Card';
export { Gradient } from './Gradient';

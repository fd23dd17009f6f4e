export { BidirectionalList } from './BidirectionalList';

export { type ComplaintSubject, useComplaint } from './complaint';
export { selectComplaint } from './selectors';

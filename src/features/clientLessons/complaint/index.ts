export { type ComplaintSubject, useComplaint } from './complaint';

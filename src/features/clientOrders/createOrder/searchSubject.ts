import type { SearchSubjectData } from '../../../api';
import { PupilCategoryId } from '../../../enums';
import type { CreateOrderState } from './state';

/** What comes from a page's address may be no category, and no number at all. */
const getCategory = ([first]: readonly number[]) =>
  Object.values(PupilCategoryId).find((id) => id === first) ?? PupilCategoryId.NOT_SET;

/** The state with an entry of the subject search chosen: with the subject go the pupil and the details that it names. */
export const withSearchSubject = (state: CreateOrderState, searchSubject: SearchSubjectData): CreateOrderState => ({
  ...state,
  searchSubject,
  searchSubjectsSearchTerm: searchSubject.name,
  orderParams: {
    ...state.orderParams,
    subjectId: searchSubject.subject.id,
    pupilCategoryId: getCategory(searchSubject.categoryIds ?? []),
    subjectAdditionIds: searchSubject.additionIds ?? [],
    subjectDivisionIds: searchSubject.divisionIds ?? [],
  },
  // An entry with one purpose has told it: there is nothing left to ask.
  stepsFilterFlags: { ...state.stepsFilterFlags, withSubjectAddition: searchSubject.additionIds?.length !== 1 },
});

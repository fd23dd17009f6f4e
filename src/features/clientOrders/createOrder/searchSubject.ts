import type { NamedItem, SearchSubjectData } from '../../../api';
import { PupilCategoryId } from '../../../enums';
import type { CreateOrderState } from './state';

/** What comes from a page's address may be no category, and no number at all. */
const getCategory = ([first]: readonly number[]) =>
  Object.values(PupilCategoryId).find((id) => id === first) ?? PupilCategoryId.NOT_SET;

/** A subject's only division is chosen without a question. */
export const getOnlyDivision = (divisions: readonly NamedItem[]) =>
  divisions.length === 1 ? divisions.map(({ id }) => id) : [];

/** The state with an entry of the subject search chosen: with the subject go the pupil and the details that it names. */
export const withSearchSubject = (state: CreateOrderState, searchSubject: SearchSubjectData): CreateOrderState => {
  const subjectId = searchSubject.subject.id;
  const pupilCategoryId = getCategory(searchSubject.categoryIds ?? []);
  const { orderParams, stepsFilterFlags, divisions } = state;
  // The divisions are loaded anew only for another subject or pupil.
  const areLoaded = subjectId === orderParams.subjectId && pupilCategoryId === orderParams.pupilCategoryId;
  return {
    ...state,
    searchSubject,
    searchSubjectsSearchTerm: searchSubject.name,
    orderParams: {
      ...orderParams,
      subjectId,
      pupilCategoryId,
      subjectAdditionIds: searchSubject.additionIds ?? [],
      subjectDivisionIds: searchSubject.divisionIds?.length
        ? searchSubject.divisionIds
        : getOnlyDivision(areLoaded ? divisions : []),
    },
    // An entry with one purpose has told it: there is nothing left to ask.
    stepsFilterFlags: { ...stepsFilterFlags, withSubjectAddition: searchSubject.additionIds?.length !== 1 },
  };
};

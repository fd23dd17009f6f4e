// The service's site leads its visitors to the wizard with what they have chosen there, in the address of the page.

import { Platform } from 'react-native';
import type { SearchSubjectData } from '../../../api';
import {
  URLSearchParamsKeysForOrderParams as OrderKeys,
  URLSearchParamsKeysForSearchSubject as SubjectKeys,
} from '../../../enums';
import { getURLSearchParams } from '../../../orderParams';

type PagePresets = {
  searchSubject: SearchSubjectData | null;
  teacherIds: number[] | null;
  /** Where the visitor comes from: "site". */
  navigationFrom: string | null;
};

/** What is no number stays in its place: the server skips it. */
const readIds = (list: string | null) => (list ? list.split(',').map((id) => Number.parseInt(id, 10)) : null);

const readSearchSubject = (query: URLSearchParams): SearchSubjectData | null => {
  const [subjectId, subjectName, id, name] = [
    SubjectKeys.subjectId,
    SubjectKeys.subjectName,
    SubjectKeys.id,
    SubjectKeys.name,
  ].map((key) => query.get(key));
  if (!subjectId || !subjectName || !id || !name) return null;
  return {
    id: Number.parseInt(id, 10),
    name,
    subject: { id: Number.parseInt(subjectId, 10) },
    additionIds: readIds(query.get(SubjectKeys.additionIds)),
    divisionIds: readIds(query.get(SubjectKeys.divisionIds)),
    categoryIds: readIds(query.get(SubjectKeys.categoryIds)),
  };
};

export const getParamsFromURLSearchParams = (): PagePresets => {
  if (Platform.OS !== 'web') return { searchSubject: null, teacherIds: null, navigationFrom: null };
  const query = getURLSearchParams();
  return {
    searchSubject: readSearchSubject(query),
    teacherIds: readIds(query.get(OrderKeys.teacherIds)),
    navigationFrom: query.get('navigationFrom'),
  };
};

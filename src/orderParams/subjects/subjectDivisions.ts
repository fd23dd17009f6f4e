import type { NamedItem } from '../../api/records/reference';

const JAPANESE: readonly NamedItem[] = [
  { id: 126, name: 'иероглифика' },
  { id: 540, name: 'каллиграфия' },
];

/** The divisions offered for a subject and a pupil group in place of the server's list. */
export const SUBJECT_DIVISIONS_SETS = {
  JAPANESE_AND_PRIMARY_SCHOOL: JAPANESE,
  JAPANESE_AND_HIGH_SCHOOL: JAPANESE,
  JAPANESE_AND_STUDENTS_AND_ADULTS: JAPANESE,
};

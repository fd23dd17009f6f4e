// A form that asks an order field by field: whether it asks for the purposes of the lessons.

import type { KnowledgeLevelId } from '../../enums';
import { SUBJECTS_IDS } from '../constants';
import { getPupilGroup, type PupilGroup } from '../pupils/pupilGroups';
import { isBasicKnowledgeLevelId, isSubjectIsForeignLang } from '../subjects/subjects';

const {
  RUSSIAN,
  ENGLISH,
  GERMAN,
  FRENCH,
  ITALIAN,
  SPANISH,
  CHINESE,
  MATH,
  PHYSICS,
  COMPUTER_SCIENCE_OR_PROGRAMMING,
  CHEMISTRY,
  BIOLOGY,
  HISTORY,
  SOCIAL_SCIENCE,
  LITERATURE,
  GEOGRAPHY,
  ECONOMICS,
  PRIMARY_SCHOOL,
  MUSIC,
  OTHER,
  RUSSIAN_AS_A_FOREIGN_LANGUAGE,
  JAPANESE,
  ART,
  ACTIVITIES_WITH_PRESCHOOLERS,
  RARE_FOREIGN_LANG,
  SPORTS_AND_FITNESS,
} = SUBJECTS_IDS;

type SubjectsWithPurposes = {
  subjects: readonly number[];
  /**
   * 'everyone' also covers a pupil whose group is unknown, which even a long list of groups does
   * not.
   */
  pupils: 'everyone' | readonly PupilGroup[];
};

/**
 * The search takes the first entry that holds the subject, so a subject belongs in one entry only;
 * a second one would be ignored.
 */
const SUBJECTS_WITH_PURPOSES: readonly SubjectsWithPurposes[] = [
  {
    subjects: [RUSSIAN, ENGLISH, GERMAN, FRENCH, ITALIAN, SPANISH, CHINESE, JAPANESE],
    pupils: ['primarySchool', 'highSchool', 'studentsAndAdults'],
  },
  {
    subjects: [
      MATH,
      PHYSICS,
      COMPUTER_SCIENCE_OR_PROGRAMMING,
      CHEMISTRY,
      BIOLOGY,
      HISTORY,
      SOCIAL_SCIENCE,
      LITERATURE,
      GEOGRAPHY,
      ART,
    ],
    pupils: ['highSchool', 'studentsAndAdults'],
  },
  { subjects: [ECONOMICS], pupils: ['studentsAndAdults'] },
  { subjects: [ACTIVITIES_WITH_PRESCHOOLERS], pupils: ['children'] },
  { subjects: [PRIMARY_SCHOOL], pupils: ['primarySchool'] },
  {
    subjects: [RUSSIAN_AS_A_FOREIGN_LANGUAGE],
    pupils: ['children', 'primarySchool', 'highSchool', 'studentsAndAdults'],
  },
  { subjects: [RARE_FOREIGN_LANG, MUSIC, SPORTS_AND_FITNESS, OTHER], pupils: 'everyone' },
];

/** Whether there are purposes, additions or divisions to ask about. Whoever begins a language has none yet. */
export const hasPurposesStep = ({
  subjectId,
  pupilCategoryId,
  knowledgeLevelId,
}: {
  subjectId?: number | null;
  pupilCategoryId?: number | null;
  knowledgeLevelId?: KnowledgeLevelId | null;
}) => {
  // Comes first because it overrules the table: a foreign language that has an entry still gets no
  // step at the basic level.
  if (isSubjectIsForeignLang(subjectId) && isBasicKnowledgeLevelId(knowledgeLevelId)) return false;
  // `some` and not `includes`, as the subject may be null or undefined, which the type of a list
  // of numbers does not let `includes` take.
  const pupils = SUBJECTS_WITH_PURPOSES.find(({ subjects }) => subjects.some((id) => id === subjectId))?.pupils;
  // Settles two cases without the pupil: an unlisted subject gives false and 'everyone' gives
  // true.
  if (!pupils || pupils === 'everyone') return pupils === 'everyone';
  const pupilGroup = getPupilGroup(pupilCategoryId);
  // Without a known group the step is left out. Economics, for example, needs the group
  // 'studentsAndAdults', so 'highSchool' and null both give false.
  return pupilGroup !== null && pupils.includes(pupilGroup);
};

// The purposes, additions and divisions that each subject offers to a pupil.

import type { PurposeData } from '../../api/records/orderParams';
import type { NamedItem } from '../../api/records/reference';
import { PURPOSES, SUBJECT_ADDITIONS_SETS, SUBJECT_DIVISIONS_SETS, SUBJECTS_IDS } from '../constants';
import { listOrEmpty } from '../order/storedValues';
import { getPupilGroup, type PupilGroup } from '../pupils/pupilGroups';

/**
 * A complete offer with all three lists. The subject entries below are mostly partial and are laid
 * over a general offer of this shape.
 */
type Offer = {
  purposes: readonly PurposeData[];
  additions: readonly NamedItem[];
  divisions: readonly NamedItem[];
};

const {
  OTHER,
  IMPROVE_ACADEMIC_PERFORMANCE,
  OVERCOME_LANG_BARRIER,
  CATCH_UP_MISSED_TOPICS,
  PREPARE_FOR_EXAM,
  HELP_ON_SCHOOL_CURRICULUM,
  IN_DEPTH_STUDY,
  FOR_MYSELF,
  RUSSIAN_LANGUAGE_EXAMS,
  REMOVE_ACCENT,
  ADDITIONAL_ENTRANCE_TEST,
  ALL_RUSSIAN_VERIFICATION_WORK,
  FINAL_ESSAY,
  EXPLAIN_TOPICS,
  HELP_IN_WRITING_WORK,
  GENERAL_MUSIC,
} = PURPOSES;

/**
 * Spread into the high school purposes of the common languages, the humanities and the sciences,
 * so a change here reaches all of them.
 */
const ENTRANCE_AND_VERIFICATION = [ADDITIONAL_ENTRANCE_TEST, ALL_RUSSIAN_VERIFICATION_WORK];

/**
 * The order in these arrays is the order of the resulting offer, and the selected purposes keep it
 * as well.
 */
const HUMANITIES_PURPOSES = {
  highSchool: [HELP_ON_SCHOOL_CURRICULUM, IN_DEPTH_STUDY, ...ENTRANCE_AND_VERIFICATION, FINAL_ESSAY],
  studentsAndAdults: [FOR_MYSELF, EXPLAIN_TOPICS, PREPARE_FOR_EXAM, HELP_IN_WRITING_WORK],
};

/**
 * Has the same two groups as the humanities, so examSubject takes either. The final essay is
 * missing here, and adults get OTHER in place of FOR_MYSELF.
 */
const SCIENCE_PURPOSES = {
  highSchool: [HELP_ON_SCHOOL_CURRICULUM, IN_DEPTH_STUDY, ...ENTRANCE_AND_VERIFICATION],
  studentsAndAdults: [EXPLAIN_TOPICS, PREPARE_FOR_EXAM, HELP_IN_WRITING_WORK, OTHER],
};

/**
 * Used as it is for children; for the other groups the two school purposes are put in front.
 */
const RUSSIAN_FOR_FOREIGNERS_PURPOSES = [OVERCOME_LANG_BARRIER, RUSSIAN_LANGUAGE_EXAMS, REMOVE_ACCENT, FOR_MYSELF];

/**
 * Used as it is for students and adults; both school groups get HELP_ON_SCHOOL_CURRICULUM added at
 * the end.
 */
const RARE_LANGUAGE_PURPOSES = [IN_DEPTH_STUDY, OVERCOME_LANG_BARRIER, CATCH_UP_MISSED_TOPICS, PREPARE_FOR_EXAM];

/**
 * Names all three lists, and that is what empties the offer: an object without them would leave
 * the general lists in place.
 */
const NOTHING: Offer = { purposes: [], additions: [], divisions: [] };

/** What replaces the general offer for a subject and a pupil group; a list that is not named stays as it is. */
type SubjectOffers = Record<PupilGroup, Partial<Offer>> & { ungrouped?: Partial<Offer> };

/**
 * All four groups share the one object given. Callers spread the result and then name a single
 * group to replace it, so that group has to come after the spread. The ungrouped case is not
 * covered and must be added separately where it is wanted.
 */
const forEveryGroup = (offer: Partial<Offer>): SubjectOffers => ({
  children: offer,
  primarySchool: offer,
  highSchool: offer,
  studentsAndAdults: offer,
});

/**
 * No group except children names its additions, so the full list of additions stays on offer,
 * while divisions are emptied for all four. A primary pupil learning English thus sees four
 * purposes, every addition and no division.
 */
const COMMON_LANGUAGE: SubjectOffers = {
  children: NOTHING,
  primarySchool: {
    purposes: [HELP_ON_SCHOOL_CURRICULUM, IN_DEPTH_STUDY, OVERCOME_LANG_BARRIER, CATCH_UP_MISSED_TOPICS],
    divisions: [],
  },
  highSchool: {
    purposes: [
      HELP_ON_SCHOOL_CURRICULUM,
      IN_DEPTH_STUDY,
      OVERCOME_LANG_BARRIER,
      CATCH_UP_MISSED_TOPICS,
      ...ENTRANCE_AND_VERIFICATION,
    ],
    divisions: [],
  },
  studentsAndAdults: { purposes: [IMPROVE_ACADEMIC_PERFORMANCE, OVERCOME_LANG_BARRIER], divisions: [] },
};

/**
 * These names are parts of keys in SUBJECT_ADDITIONS_SETS: "MATH" leads to MATH_AND_HIGH_SCHOOL
 * and MATH_AND_STUDENTS_AND_ADULTS. A subject added here needs sets under both keys.
 */
type ExamSubject =
  | 'RUSSIAN'
  | 'HISTORY'
  | 'SOCIAL_SCIENCE'
  | 'LITERATURE'
  | 'MATH'
  | 'PHYSICS'
  | 'COMPUTER_SCIENCE_OR_PROGRAMMING'
  | 'CHEMISTRY'
  | 'BIOLOGY'
  | 'GEOGRAPHY';

/**
 * The usual offer of a school subject: nothing before high school, then purposes from the given
 * pair of lists and additions of the subject's own. The type of the second parameter fixes only
 * the shape, so the science lists fit too. With no ungrouped entry, a pupil whose category is not
 * set gets the general offer.
 */
const examSubject = (subject: ExamSubject, purposes: typeof HUMANITIES_PURPOSES): SubjectOffers => ({
  children: NOTHING,
  primarySchool: NOTHING,
  highSchool: {
    purposes: purposes.highSchool,
    additions: SUBJECT_ADDITIONS_SETS[`${subject}_AND_HIGH_SCHOOL`],
    divisions: [],
  },
  studentsAndAdults: {
    purposes: purposes.studentsAndAdults,
    additions: SUBJECT_ADDITIONS_SETS[`${subject}_AND_STUDENTS_AND_ADULTS`],
    divisions: [],
  },
});

/**
 * Says nothing of divisions, so unlike NOTHING it leaves the general divisions on offer.
 */
const NO_PURPOSES_OR_ADDITIONS = { purposes: [], additions: [] };

/**
 * Subjects without an entry keep the general offer. Where an entry starts with a spread, the
 * groups named after it replace whole groups and are not merged with them. So Russian gives
 * primary pupils two purposes where examSubject has NOTHING, and programming for adults, whose
 * replacement names no divisions, gets the general divisions back. Preschool activities and
 * primary school use the same means to empty the offer for all groups but their own, which loses
 * only its purposes.
 */
const OFFERS = new Map<number, SubjectOffers>([
  [SUBJECTS_IDS.ENGLISH, COMMON_LANGUAGE],
  [SUBJECTS_IDS.GERMAN, COMMON_LANGUAGE],
  [SUBJECTS_IDS.FRENCH, COMMON_LANGUAGE],
  [SUBJECTS_IDS.ITALIAN, COMMON_LANGUAGE],
  [SUBJECTS_IDS.SPANISH, COMMON_LANGUAGE],
  [SUBJECTS_IDS.CHINESE, COMMON_LANGUAGE],
  [
    SUBJECTS_IDS.JAPANESE,
    {
      children: NOTHING,
      primarySchool: { ...NOTHING, divisions: SUBJECT_DIVISIONS_SETS.JAPANESE_AND_PRIMARY_SCHOOL },
      highSchool: {
        purposes: [],
        additions: SUBJECT_ADDITIONS_SETS.JAPANESE_AND_HIGH_SCHOOL,
        divisions: SUBJECT_DIVISIONS_SETS.JAPANESE_AND_HIGH_SCHOOL,
      },
      studentsAndAdults: {
        purposes: [],
        additions: SUBJECT_ADDITIONS_SETS.JAPANESE_AND_STUDENTS_AND_ADULTS,
        divisions: SUBJECT_DIVISIONS_SETS.JAPANESE_AND_STUDENTS_AND_ADULTS,
      },
    },
  ],
  [
    SUBJECTS_IDS.RARE_FOREIGN_LANG,
    {
      children: NO_PURPOSES_OR_ADDITIONS,
      primarySchool: { purposes: [...RARE_LANGUAGE_PURPOSES, HELP_ON_SCHOOL_CURRICULUM], additions: [] },
      highSchool: { purposes: [...RARE_LANGUAGE_PURPOSES, HELP_ON_SCHOOL_CURRICULUM], additions: [] },
      studentsAndAdults: { purposes: RARE_LANGUAGE_PURPOSES, additions: [] },
    },
  ],
  [
    SUBJECTS_IDS.RUSSIAN_AS_A_FOREIGN_LANGUAGE,
    {
      ...forEveryGroup({
        purposes: [HELP_ON_SCHOOL_CURRICULUM, IN_DEPTH_STUDY, ...RUSSIAN_FOR_FOREIGNERS_PURPOSES],
        additions: [],
      }),
      children: { purposes: RUSSIAN_FOR_FOREIGNERS_PURPOSES, additions: [] },
    },
  ],
  [
    SUBJECTS_IDS.RUSSIAN,
    {
      ...examSubject('RUSSIAN', HUMANITIES_PURPOSES),
      primarySchool: { ...NOTHING, purposes: [HELP_ON_SCHOOL_CURRICULUM, IN_DEPTH_STUDY] },
    },
  ],
  [SUBJECTS_IDS.HISTORY, examSubject('HISTORY', HUMANITIES_PURPOSES)],
  [SUBJECTS_IDS.SOCIAL_SCIENCE, examSubject('SOCIAL_SCIENCE', HUMANITIES_PURPOSES)],
  [SUBJECTS_IDS.LITERATURE, examSubject('LITERATURE', HUMANITIES_PURPOSES)],
  [SUBJECTS_IDS.MATH, examSubject('MATH', SCIENCE_PURPOSES)],
  [SUBJECTS_IDS.PHYSICS, examSubject('PHYSICS', SCIENCE_PURPOSES)],
  [SUBJECTS_IDS.CHEMISTRY, examSubject('CHEMISTRY', SCIENCE_PURPOSES)],
  [SUBJECTS_IDS.BIOLOGY, examSubject('BIOLOGY', SCIENCE_PURPOSES)],
  [SUBJECTS_IDS.GEOGRAPHY, examSubject('GEOGRAPHY', SCIENCE_PURPOSES)],
  [
    SUBJECTS_IDS.COMPUTER_SCIENCE_OR_PROGRAMMING,
    {
      ...examSubject('COMPUTER_SCIENCE_OR_PROGRAMMING', SCIENCE_PURPOSES),
      studentsAndAdults: {
        purposes: SCIENCE_PURPOSES.studentsAndAdults,
        additions: SUBJECT_ADDITIONS_SETS.COMPUTER_SCIENCE_OR_PROGRAMMING_AND_STUDENTS_AND_ADULTS,
      },
    },
  ],
  [
    SUBJECTS_IDS.ECONOMICS,
    {
      ...forEveryGroup(NOTHING),
      studentsAndAdults: {
        purposes: SCIENCE_PURPOSES.studentsAndAdults,
        additions: SUBJECT_ADDITIONS_SETS.ECONOMICS_AND_STUDENTS_AND_ADULTS,
      },
    },
  ],
  [SUBJECTS_IDS.ACTIVITIES_WITH_PRESCHOOLERS, { ...forEveryGroup(NOTHING), children: { purposes: [] } }],
  [SUBJECTS_IDS.PRIMARY_SCHOOL, { ...forEveryGroup(NOTHING), primarySchool: { purposes: [] } }],
  [
    SUBJECTS_IDS.MUSIC,
    {
      children: { purposes: [FOR_MYSELF, GENERAL_MUSIC], additions: SUBJECT_ADDITIONS_SETS.MUSIC },
      primarySchool: { purposes: [FOR_MYSELF, GENERAL_MUSIC], additions: SUBJECT_ADDITIONS_SETS.MUSIC },
      highSchool: { purposes: [FOR_MYSELF], additions: SUBJECT_ADDITIONS_SETS.MUSIC },
      studentsAndAdults: { purposes: [FOR_MYSELF], additions: SUBJECT_ADDITIONS_SETS.MUSIC },
    },
  ],
  [SUBJECTS_IDS.SPEECH_THERAPIST, forEveryGroup(NOTHING)],
  [SUBJECTS_IDS.ART, forEveryGroup(NO_PURPOSES_OR_ADDITIONS)],
  [
    SUBJECTS_IDS.SPORTS_AND_FITNESS,
    { ...forEveryGroup(NO_PURPOSES_OR_ADDITIONS), ungrouped: NO_PURPOSES_OR_ADDITIONS },
  ],
  [SUBJECTS_IDS.OTHER, { ...forEveryGroup(NO_PURPOSES_OR_ADDITIONS), ungrouped: NO_PURPOSES_OR_ADDITIONS }],
]);

/**
 * The purposes for any subject or group that does not name its own.
 */
const GENERAL_PURPOSES = [OTHER];

/** The lists in the result are shared: whoever changes one takes a copy. */
export const getPurposeSubjectAdditionsDivisionsSetsBySubjectIdAndPupilCategoryId = ({
  allAdditions,
  allDivisions,
  subjectId,
  pupilCategoryId,
}: {
  /**
   * Offered unless the entry found names its own additions, since the entry is spread after the
   * general lists. A value that is not an array counts as an empty list.
   */
  allAdditions?: readonly NamedItem[] | null;
  allDivisions?: readonly NamedItem[] | null;
  /**
   * A missing subject is looked up as 0. If no entry is found, spreading undefined adds nothing
   * and the general lists remain.
   */
  subjectId?: number | null;
  /**
   * A category outside the groups is looked up as "ungrouped". Only sport and OTHER define that,
   * so for art with no category set the offer is the general one.
   */
  pupilCategoryId?: number | null;
}): Offer => ({
  purposes: GENERAL_PURPOSES,
  additions: listOrEmpty(allAdditions),
  divisions: listOrEmpty(allDivisions),
  ...OFFERS.get(subjectId ?? 0)?.[getPupilGroup(pupilCategoryId) ?? 'ungrouped'],
});

/**
 * Filters the offered items and not the ids, so an id that is not on offer is dropped and a
 * repeated id gives its item once. The default covers ids that are undefined: then nothing is
 * selected.
 */
const getSelectedItems = (offered: readonly NamedItem[] | null | undefined, selectedIds: readonly number[] = []) =>
  listOrEmpty(offered).filter(({ id }) => selectedIds.includes(id));

/** What an order has chosen of the offer, in the order of the offer. */
export const getSelectedPurposesSubjectAdditionsDivisions = ({
  purposes,
  selectedPurposesData,
  allAdditions,
  allDivisions,
  subjectAdditionIds,
  subjectDivisionIds,
}: {
  /**
   * The purposes on offer. The result holds these objects, not those from the order.
   */
  purposes: readonly PurposeData[];
  /**
   * Only the key is compared, so an entry whose id or name differs still selects its purpose.
   */
  selectedPurposesData: readonly PurposeData[];
  /**
   * Taken as given and not narrowed by subject or pupil group, so a caller who wants that passes
   * the narrowed list.
   */
  allAdditions?: readonly NamedItem[] | null;
  allDivisions?: readonly NamedItem[] | null;
  /**
   * Leaving this out selects no additions, even when the list above is full.
   */
  subjectAdditionIds?: readonly number[];
  subjectDivisionIds?: readonly number[];
}) => ({
  selectedPurposes: purposes.filter(({ key }) => selectedPurposesData.some((selected) => selected.key === key)),
  selectedAdditions: getSelectedItems(allAdditions, subjectAdditionIds),
  selectedDivisions: getSelectedItems(allDivisions, subjectDivisionIds),
});

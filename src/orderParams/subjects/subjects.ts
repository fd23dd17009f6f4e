/*
 * Answers questions about a subject id: whether it is one given subject, a foreign language, or a
 * subject with knowledge levels. The single tests come from one factory and the group tests build
 * on them or on the list `FOREIGN_LANG`. The names of the single tests follow the keys of
 * `SUBJECTS_IDS`, and `subjects.test.ts` compares the two, so a subject is added or renamed in
 * both places.
 */
import { KnowledgeLevelId } from '../../enums';
import { SUBJECTS_IDS } from '../constants';

type SubjectId = number | null | undefined;

/**
 * Strict comparison gives false for null and undefined, and for an id that arrives as a string.
 */
const subjectIs = (expectedId: number) => (subjectId: SubjectId) => subjectId === expectedId;

export const isSubjectIsRussian = subjectIs(SUBJECTS_IDS.RUSSIAN);
export const isSubjectIsEnglish = subjectIs(SUBJECTS_IDS.ENGLISH);
export const isSubjectIsGerman = subjectIs(SUBJECTS_IDS.GERMAN);
export const isSubjectIsFrench = subjectIs(SUBJECTS_IDS.FRENCH);
export const isSubjectIsItalian = subjectIs(SUBJECTS_IDS.ITALIAN);
export const isSubjectIsSpanish = subjectIs(SUBJECTS_IDS.SPANISH);
export const isSubjectIsChinese = subjectIs(SUBJECTS_IDS.CHINESE);
export const isSubjectIsMath = subjectIs(SUBJECTS_IDS.MATH);
export const isSubjectIsPhysics = subjectIs(SUBJECTS_IDS.PHYSICS);
export const isSubjectIsComputerScienceOrProgramming = subjectIs(SUBJECTS_IDS.COMPUTER_SCIENCE_OR_PROGRAMMING);
export const isSubjectIsChemistry = subjectIs(SUBJECTS_IDS.CHEMISTRY);
export const isSubjectIsBiology = subjectIs(SUBJECTS_IDS.BIOLOGY);
export const isSubjectIsHistory = subjectIs(SUBJECTS_IDS.HISTORY);
export const isSubjectIsSocialScience = subjectIs(SUBJECTS_IDS.SOCIAL_SCIENCE);
export const isSubjectIsLiterature = subjectIs(SUBJECTS_IDS.LITERATURE);
export const isSubjectIsGeography = subjectIs(SUBJECTS_IDS.GEOGRAPHY);
export const isSubjectIsEconomics = subjectIs(SUBJECTS_IDS.ECONOMICS);
export const isSubjectIsPrimarySchool = subjectIs(SUBJECTS_IDS.PRIMARY_SCHOOL);
export const isSubjectIsMusic = subjectIs(SUBJECTS_IDS.MUSIC);
export const isSubjectIsSpeechTherapist = subjectIs(SUBJECTS_IDS.SPEECH_THERAPIST);
export const isSubjectIsOther = subjectIs(SUBJECTS_IDS.OTHER);
export const isSubjectIsRussianAsAForeignLanguage = subjectIs(SUBJECTS_IDS.RUSSIAN_AS_A_FOREIGN_LANGUAGE);
export const isSubjectIsJapanese = subjectIs(SUBJECTS_IDS.JAPANESE);
export const isSubjectIsArt = subjectIs(SUBJECTS_IDS.ART);
export const isSubjectIsActivitiesWithPreschoolers = subjectIs(SUBJECTS_IDS.ACTIVITIES_WITH_PRESCHOOLERS);
/**
 * One id stands for the rare languages, and `getPurposeSet` relies on this test to give them their
 * own purposes.
 */
export const isSubjectIsRareForeignLang = subjectIs(SUBJECTS_IDS.RARE_FOREIGN_LANG);
export const isSubjectIsSportsAndFitness = subjectIs(SUBJECTS_IDS.SPORTS_AND_FITNESS);

/**
 * `FOREIGN_LANG` is a list, unlike the other entries of `SUBJECTS_IDS`, so one match is enough. A
 * missing id matches none.
 */
export const isSubjectIsForeignLang = (subjectId: SubjectId) =>
  SUBJECTS_IDS.FOREIGN_LANG.some((foreignLanguageId) => foreignLanguageId === subjectId);

/** A subject without a name here for which teachers state knowledge levels too. */
const UNNAMED_SUBJECT_ID_WITH_KNOWLEDGE_LEVELS = 22;

/**
 * Widens the language test by two subjects: the nine language ids in the test file become eleven
 * with 19 and 22.
 */
export const isKnowledgeLevelPossible = (subjectId: SubjectId) =>
  isSubjectIsForeignLang(subjectId) ||
  isSubjectIsMusic(subjectId) ||
  subjectId === UNNAMED_SUBJECT_ID_WITH_KNOWLEDGE_LEVELS;

/**
 * A level that is null or undefined is not taken for the basic one.
 */
export const isBasicKnowledgeLevelId = (knowledgeLevelId: KnowledgeLevelId | null | undefined) =>
  knowledgeLevelId === KnowledgeLevelId.BASIC;

/*
 * Defines the catalogue of purposes and groups its entries into the sets that `getPurposeSet`
 * chooses from. The sets hold references to the catalogue's own objects, so a changed name shows
 * in every set with that purpose, and also changes what the text search in `purposeSetForPupil.ts`
 * looks for. `OTHER` has the id 0, so a check for a missing id must compare with null or undefined
 * rather than test for truthiness. A text with "нагнать пропущенные темы" fits both id 3 and id
 * 11, so it cannot be traced back to one purpose.
 */
import type { PurposeData } from '../../api/records/orderParams';

/** Two of them share a name: purposes are told apart by their key. */
export const PURPOSES = {
  OTHER: { name: 'другое', id: 0, key: 'OTHER' },
  IMPROVE_ACADEMIC_PERFORMANCE: { name: 'улучшить успеваемость', id: 1, key: 'IMPROVE_ACADEMIC_PERFORMANCE' },
  OVERCOME_LANG_BARRIER: { name: 'преодолеть языковой барьер', id: 2, key: 'OVERCOME_LANG_BARRIER' },
  CATCH_UP_MISSED_TOPICS: { name: 'нагнать пропущенные темы', id: 3, key: 'CATCH_UP_MISSED_TOPICS' },
  PREPARE_FOR_EGE_OR_OGE: { name: 'подготовить к ЕГЭ или ОГЭ', id: 4, key: 'PREPARE_FOR_EGE_OR_OGE' },
  PREPARE_FOR_EXAM: { name: 'подготовить к экзамену', id: 5, key: 'PREPARE_FOR_EXAM' },
  PREPARE_FOR_OLYMPIAD: { name: 'подготовить к олимпиаде', id: 6, key: 'PREPARE_FOR_OLYMPIAD' },
  IMPROVE_GRADES: { name: 'улучшить оценки', id: 7, key: 'IMPROVE_GRADES' },
  FOR_WORK: { name: 'для работы', id: 8, key: 'FOR_WORK' },
  HELP_ON_SCHOOL_CURRICULUM: { name: 'помощь по школьной программе', id: 9, key: 'HELP_ON_SCHOOL_CURRICULUM' },
  IN_DEPTH_STUDY: { name: 'углубленное изучение', id: 10, key: 'IN_DEPTH_STUDY' },
  FILL_OUT_MISSING_TOPICS: { name: 'нагнать пропущенные темы', id: 11, key: 'FILL_OUT_MISSING_TOPICS' },
  FOR_MYSELF: { name: 'для себя', id: 12, key: 'FOR_MYSELF' },
  RUSSIAN_LANGUAGE_EXAMS: { name: 'экзамены на русский язык', id: 13, key: 'RUSSIAN_LANGUAGE_EXAMS' },
  REMOVE_ACCENT: { name: 'убрать акцент', id: 14, key: 'REMOVE_ACCENT' },
  ADDITIONAL_ENTRANCE_TEST: { name: 'ДВИ', id: 15, key: 'ADDITIONAL_ENTRANCE_TEST' },
  ALL_RUSSIAN_VERIFICATION_WORK: { name: 'ВПР', id: 16, key: 'ALL_RUSSIAN_VERIFICATION_WORK' },
  FINAL_ESSAY: { name: 'итоговое сочинение', id: 17, key: 'FINAL_ESSAY' },
  EXPLAIN_TOPICS: { name: 'объяснить темы', id: 18, key: 'EXPLAIN_TOPICS' },
  HELP_IN_WRITING_WORK: { name: 'помощь в написании работы', id: 19, key: 'HELP_IN_WRITING_WORK' },
  GENERAL_MUSIC: { name: 'общее музыкальное развитие', id: 20, key: 'GENERAL_MUSIC' },
} satisfies Record<string, PurposeData>;

/**
 * Gives the sets one common type, a read-only list of any length, so that code can treat an empty
 * set and a set of four alike. The purposes stay in the order of the arguments, and a call without
 * arguments yields an empty list, as for preschool pupils with a rare language.
 */
const setOf = (...purposes: readonly PurposeData[]) => purposes;

/** The purposes offered for a kind of subject and a pupil group. */
export const PURPOSE_SETS = {
  DEFAULT: setOf(PURPOSES.IMPROVE_GRADES, PURPOSES.FOR_WORK),
  RARE_FOREIGN_LANG_AND_PRESCHOOL: setOf(),
  RARE_FOREIGN_LANG_AND_SCHOOL: setOf(
    PURPOSES.IMPROVE_ACADEMIC_PERFORMANCE,
    PURPOSES.OVERCOME_LANG_BARRIER,
    PURPOSES.CATCH_UP_MISSED_TOPICS,
  ),
  FOREIGN_LANG_SUBJECTS_AND_SCHOOL: setOf(
    PURPOSES.IMPROVE_ACADEMIC_PERFORMANCE,
    PURPOSES.OVERCOME_LANG_BARRIER,
    PURPOSES.CATCH_UP_MISSED_TOPICS,
    PURPOSES.OTHER,
  ),
  RARE_FOREIGN_LANG_AND_STUDENTS_OR_ADULTS: setOf(PURPOSES.OVERCOME_LANG_BARRIER, PURPOSES.FOR_WORK),
  FOREIGN_LANG_SUBJECTS_AND_STUDENTS_OR_ADULTS: setOf(
    PURPOSES.OVERCOME_LANG_BARRIER,
    PURPOSES.FOR_WORK,
    PURPOSES.OTHER,
  ),
  SCHOOL: setOf(PURPOSES.IMPROVE_ACADEMIC_PERFORMANCE, PURPOSES.CATCH_UP_MISSED_TOPICS, PURPOSES.OTHER),
  PRESCHOOL_OR_ADULTS: setOf(PURPOSES.OTHER),
};

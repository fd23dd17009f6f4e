/*
 * Tells from the ids of a subject's additions which exam or admission the pupil prepares for. One
 * factory makes the four single tests, and the last function joins them.
 */
import { SUBJECT_ADDITION_IDS } from '../constants';

/**
 * Null, undefined and an empty list all give false, so callers need no check of their own before
 * asking.
 */
const holdsAddition = (additionId: number) => (subjectAdditionIds: readonly number[] | null | undefined) =>
  Array.isArray(subjectAdditionIds) && subjectAdditionIds.includes(additionId);

export const isPrepareForEgeInSubjectAdditionIds = holdsAddition(SUBJECT_ADDITION_IDS.EGE);
export const isPrepareForOgeInSubjectAdditionIds = holdsAddition(SUBJECT_ADDITION_IDS.OGE);
export const isPrepareForAdmissionMusicSchool = holdsAddition(
  SUBJECT_ADDITION_IDS.PREPARATION_FOR_ADMISSION_MUSIC_SCHOOL,
);
export const isPrepareForAdmissionArtUniversity = holdsAddition(
  SUBJECT_ADDITION_IDS.PREPARATION_FOR_ADMISSION_ART_UNIVERSITY,
);

/** Additions that end in an exam: with one of them the time left until it matters. */
export const isExamInSubjectAdditionIds = (subjectAdditionIds: readonly number[] | null | undefined) =>
  isPrepareForEgeInSubjectAdditionIds(subjectAdditionIds) ||
  isPrepareForOgeInSubjectAdditionIds(subjectAdditionIds) ||
  isPrepareForAdmissionMusicSchool(subjectAdditionIds) ||
  isPrepareForAdmissionArtUniversity(subjectAdditionIds);

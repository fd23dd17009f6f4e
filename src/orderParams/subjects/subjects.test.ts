/*
 * Checks the subject tests by running them over a range of ids and comparing what they accept.
 */
import { expect, it } from 'vitest';
import { SUBJECTS_IDS } from '../constants';
import * as subjects from './subjects';

/**
 * Ids 0 to 40; a subject with a higher id would go unrecognised here.
 */
const ids = Array.from({ length: 41 }, (_, id) => id);

/**
 * What remains must be tests of a single subject, so an export of another kind has to be taken out
 * here too.
 */
const { isSubjectIsForeignLang, isKnowledgeLevelPossible, isBasicKnowledgeLevelId, ...testsOfOneSubject } = subjects;

it('tells each named subject from all others', () => {
  const { FOREIGN_LANG, ...namedSubjects } = SUBJECTS_IDS;
  const recognised = Object.entries(testsOfOneSubject).map(([name, isSubject]) => [
    name.toLowerCase(),
    ids.filter(isSubject),
  ]);
  // Names are matched without underscores and letter case, so each subject constant needs an
  // `isSubjectIs…` export named after it.
  const expected = Object.entries(namedSubjects).map(([name, id]) => [
    `isSubjectIs${name.replaceAll('_', '')}`.toLowerCase(),
    [id],
  ]);
  expect(Object.fromEntries(recognised)).toEqual(Object.fromEntries(expected));
});

it('knows the languages, and the subjects whose teachers state knowledge levels', () => {
  expect(ids.filter(isSubjectIsForeignLang)).toEqual([2, 3, 4, 5, 6, 7, 23, 25, 33]);
  expect(ids.filter(isKnowledgeLevelPossible)).toEqual([2, 3, 4, 5, 6, 7, 19, 22, 23, 25, 33]);
  expect([isSubjectIsForeignLang(null), isKnowledgeLevelPossible(undefined)]).toEqual([false, false]);
});

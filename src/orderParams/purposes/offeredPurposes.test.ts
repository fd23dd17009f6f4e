/*
 * Checks the offer for pairs of subject and pupil category, and then the picking out of what an
 * order has chosen. The general additions and divisions hold one recognisable item each. Where
 * that item turns up in an expected offer, the general list came through; where it does not, the
 * subject replaced or emptied the list.
 */
import { expect, it } from 'vitest';
import { PupilCategoryId } from '../../enums';
import { PURPOSES, SUBJECTS_IDS } from '../constants';
import {
  getPurposeSubjectAdditionsDivisionsSetsBySubjectIdAndPupilCategoryId,
  getSelectedPurposesSubjectAdditionsDivisions,
} from './offeredPurposes';

const { ENGLISH, CHINESE, JAPANESE, MATH, COMPUTER_SCIENCE_OR_PROGRAMMING, MUSIC, SPORTS_AND_FITNESS, ART } =
  SUBJECTS_IDS;
const { NOT_SET, CHILDREN_4_5, SCHOOL_STUDENT_2, SCHOOL_STUDENT_7, ADULTS } = PupilCategoryId;

const additions = [{ id: 60, name: 'TOEFL' }];
const divisions = [{ id: 300, name: 'разговорный' }];

const languageAtSchool = [
  'помощь по школьной программе',
  'углубленное изучение',
  'преодолеть языковой барьер',
  'нагнать пропущенные темы',
];
/**
 * Mathematics and programming share these purposes for adults but differ in divisions: mathematics
 * empties the list, programming keeps the general one.
 */
const scienceForAdults = ['объяснить темы', 'подготовить к экзамену', 'помощь в написании работы', 'другое'];

// An offer lists purposes, additions and divisions, in that order. NOT_SET belongs to no pupil
// group, so English and art fall back to the general offer, while sport has an entry for that case
// and drops purposes and additions. Subject 22 has no entry and gets the general offer even for
// adults.
it.each([
  { subjectId: ENGLISH, pupilCategoryId: SCHOOL_STUDENT_2, offer: [languageAtSchool, ['TOEFL'], []] },
  { subjectId: CHINESE, pupilCategoryId: SCHOOL_STUDENT_2, offer: [languageAtSchool, ['TOEFL'], []] },
  { subjectId: ENGLISH, pupilCategoryId: CHILDREN_4_5, offer: [[], [], []] },
  { subjectId: ENGLISH, pupilCategoryId: NOT_SET, offer: [['другое'], ['TOEFL'], ['разговорный']] },
  {
    subjectId: JAPANESE,
    pupilCategoryId: SCHOOL_STUDENT_7,
    offer: [[], ['сертификат Нихонго норёку сикэн'], ['иероглифика', 'каллиграфия']],
  },
  { subjectId: MATH, pupilCategoryId: ADULTS, offer: [scienceForAdults, ['ЕГЭ'], []] },
  {
    subjectId: COMPUTER_SCIENCE_OR_PROGRAMMING,
    pupilCategoryId: ADULTS,
    offer: [scienceForAdults, ['ЕГЭ'], ['разговорный']],
  },
  {
    subjectId: MUSIC,
    pupilCategoryId: CHILDREN_4_5,
    offer: [
      ['для себя', 'общее музыкальное развитие'],
      ['подготовка к поступлению в муз. уч. заведения'],
      ['разговорный'],
    ],
  },
  { subjectId: SPORTS_AND_FITNESS, pupilCategoryId: NOT_SET, offer: [[], [], ['разговорный']] },
  { subjectId: ART, pupilCategoryId: NOT_SET, offer: [['другое'], ['TOEFL'], ['разговорный']] },
  { subjectId: 22, pupilCategoryId: ADULTS, offer: [['другое'], ['TOEFL'], ['разговорный']] },
])('subject $subjectId for pupils of category $pupilCategoryId', ({ subjectId, pupilCategoryId, offer }) => {
  const offered = getPurposeSubjectAdditionsDivisionsSetsBySubjectIdAndPupilCategoryId({
    allAdditions: additions,
    allDivisions: divisions,
    subjectId,
    pupilCategoryId,
  });
  const lists = [offered.purposes, offered.additions, offered.divisions];
  // Only names are compared, so the expected offers stay readable.
  expect(lists.map((list) => list.map(({ name }) => name))).toEqual(offer);
});

it('finds what an order has chosen, in the order of the offer', () => {
  const { IN_DEPTH_STUDY, HELP_ON_SCHOOL_CURRICULUM, FOR_MYSELF } = PURPOSES;
  // The changed id 99 does no harm, as purposes are matched by key. FOR_MYSELF is chosen but not
  // among the given purposes, so it drops out, and so does addition 23. The parsed {} stands for a
  // stored value that is not a list and has to count as empty.
  const selected = getSelectedPurposesSubjectAdditionsDivisions({
    purposes: [HELP_ON_SCHOOL_CURRICULUM, IN_DEPTH_STUDY],
    selectedPurposesData: [FOR_MYSELF, { ...IN_DEPTH_STUDY, id: 99 }],
    allAdditions: [{ id: 1, name: 'ЕГЭ' }, ...additions, { id: 2, name: 'ОГЭ (ГИА)' }],
    allDivisions: JSON.parse('{}'),
    subjectAdditionIds: [2, 1, 23],
  });
  // The ids came as 2, 1 but the result runs 1, 2, because the offered list is what gets filtered.
  expect(selected).toEqual({
    selectedPurposes: [IN_DEPTH_STUDY],
    selectedAdditions: [
      { id: 1, name: 'ЕГЭ' },
      { id: 2, name: 'ОГЭ (ГИА)' },
    ],
    selectedDivisions: [],
  });
});

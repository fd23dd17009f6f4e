import { describe, expect, it } from 'vitest';
import type { OrderForClient } from '../../../api';
import { LessonPlace, PupilCategoryId } from '../../../enums';
import { SUBJECT_ADDITION_IDS, SUBJECTS_IDS } from '../../../orderParams/constants';
import { fieldsRoadmapCompareValuesMap } from './fields';
import {
  getClientOrderEditorAllFieldsRoadmap,
  getClientOrderEditorFieldsRoadmap,
  getOrderEditorIsLastField,
  getOrderEditorIsNextField,
  getOrderEditorIsPrevField,
} from './roadmap';

const { ENGLISH, MATH, PHYSICS } = SUBJECTS_IDS;
const { EGE, OGE } = SUBJECT_ADDITION_IDS;
const OLYMPIADS = 45;

const SCHOOL_ORDER = {
  lessonPlace: LessonPlace.REMOTE,
  subjectId: MATH as number,
  subjectAdditionIds: [] as number[],
  pupilCategoryId: PupilCategoryId.SCHOOL_STUDENT_9 as PupilCategoryId,
};

describe('the fields that follow from the first one', () => {
  it.each<[string, Partial<typeof SCHOOL_ORDER>, string]>([
    ['LessonPlaceDistrict', { lessonPlace: LessonPlace.AT_PUPIL }, 'PupilAddress'],
    ['LessonPlaceDistrict', { lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER }, 'TravelDistanceOfThePupil'],
    ['LessonPlaceDistrict', { lessonPlace: LessonPlace.REMOTE }, ''],
    ['Area', { lessonPlace: LessonPlace.AT_PUPIL }, 'LessonPlaceDistrict PupilAddress'],
    ['Area', { lessonPlace: LessonPlace.AT_PUPIL_REMOTE }, 'LessonPlaceDistrict'],
    [
      'SubjectAddition',
      { subjectAdditionIds: [EGE] },
      'DeadlineForExam CurrentScoresOnTheExam DesiredScoresOnTheExam TypeOfMathExam',
    ],
    ['SubjectAddition', { subjectId: PHYSICS, subjectAdditionIds: [OGE] }, 'DeadlineForExam'],
    [
      'SubjectAddition',
      { subjectId: ENGLISH, subjectAdditionIds: [OLYMPIADS] },
      'ExamPreparationLevel DeadlineForExam',
    ],
    ['SubjectAddition', { subjectId: ENGLISH }, ''],
    [
      'PupilCategory',
      { pupilCategoryId: PupilCategoryId.STUDENTS, subjectAdditionIds: [EGE] },
      'StudentCourse EducationalInstitution SubjectAddition TypeOfMathExam CurrentScoresOnTheExam DesiredScoresOnTheExam DeadlineForExam',
    ],
    ['PupilCategory', {}, 'SubjectAddition'],
    ['Comments', { subjectAdditionIds: [EGE] }, ''],
    ['toString', {}, ''],
  ])('%s of %j: %s', (initialField, order, following) => {
    const roadmap = getClientOrderEditorFieldsRoadmap({ initialField, orderParams: { ...SCHOOL_ORDER, ...order } });
    expect(roadmap.join(' ')).toBe(`${initialField} ${following}`.trim());
  });
});

describe('all fields', () => {
  const named = (id: number) => ({ id, name: '' });
  const orderOf = ({ lessonPlace, subjectId, subjectAdditionIds, pupilCategoryId }: typeof SCHOOL_ORDER) =>
    ({
      lessonPlace,
      subject: named(subjectId),
      subjectAdditions: subjectAdditionIds.map(named),
      pupilCategory: pupilCategoryId === null ? null : named(pupilCategoryId),
    }) as OrderForClient;

  it('are those that the order has, the heaviest first', () => {
    expect(getClientOrderEditorAllFieldsRoadmap({ order: orderOf(SCHOOL_ORDER) }).join(' ')).toBe(
      'LessonPlaceDistrict MinMaxPrice SubjectAddition PupilCategory DaysOfWeeksAndHours Comments LessonsPerWeek TeacherSex MinMaxAge TeacherStatus Area AppointTeacherToOrderWithoutClient',
    );
    const student = {
      lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER,
      subjectId: MATH,
      subjectAdditionIds: [EGE],
      pupilCategoryId: PupilCategoryId.STUDENTS,
    };
    expect(getClientOrderEditorAllFieldsRoadmap({ order: orderOf(student) })).toEqual(
      Object.keys(fieldsRoadmapCompareValuesMap).filter(
        (field) => !['PupilAddress', 'KnowledgeLevel', 'ExamPreparationLevel'].includes(field),
      ),
    );
  });

  it('stand last where nobody has weighed them', () => {
    const fields = getClientOrderEditorAllFieldsRoadmap({
      order: orderOf(SCHOOL_ORDER),
      fieldsRoadmapCompareValuesMap: { ...fieldsRoadmapCompareValuesMap, LessonPlaceDistrict: null, Area: 300 },
    });
    expect([fields[0], fields.at(-1)]).toEqual(['Area', 'LessonPlaceDistrict']);
  });
});

it.each([
  { fieldIndex: 0, length: 0, is: [false, false, false] },
  { fieldIndex: 0, length: 1, is: [true, false, false] },
  { fieldIndex: 1, length: 3, is: [false, true, true] },
])('index $fieldIndex of $length is the last, has a next, has a previous: $is', ({ fieldIndex, length, is }) => {
  const position = { fieldIndex, fieldsRoadmap: Array(length).fill('Area') };
  expect([
    getOrderEditorIsLastField(position),
    getOrderEditorIsNextField(position),
    getOrderEditorIsPrevField(position),
  ]).toEqual(is);
});

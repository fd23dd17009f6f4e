import { type ReactNode, useState } from 'react';
import { expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PURPOSE_SETS, PURPOSES } from '../../orderParams/constants';
import {
  ExamResultSelect,
  KnowledgeLevelSelect,
  LessonPlaceSelect,
  LessonsPerWeekSelect,
  MinMaxAgeSelect,
  MinMaxPriceSelect,
  PupilCategoryIdSelect,
  PurposesDataSelect,
  SexSelect,
  SubjectAdditionsIdsSelect,
  TeacherStatusIdsSelect,
} from '.';

const report = vi.fn();
const additions = [
  { id: 1, name: 'ЕГЭ' },
  { id: 2, name: 'ОГЭ' },
];

const price = (maxPrice: number | null, minPrice: number | null = 0, areaId?: number) => (
  <MinMaxPriceSelect
    {...{ areaId, minPrice, maxPrice }}
    onSetMinMaxPrice={report}
    onSetMinMaxPriceFromNumberInput={report}
  />
);

it.each<{ field: ReactNode; marked: string[]; press: string; reported: object }>([
  {
    field: <KnowledgeLevelSelect knowledgeLevel={0} onSetKnowledgeLevel={report} />,
    marked: [],
    press: 'с нуля',
    reported: { knowledgeLevel: 1 },
  },
  {
    field: <KnowledgeLevelSelect knowledgeLevel={1} onSetKnowledgeLevel={report} />,
    marked: ['с нуля'],
    press: 'с нуля',
    reported: { knowledgeLevel: 1 },
  },
  {
    field: <LessonsPerWeekSelect lessonsPerWeek={0} onSetLessonsPerWeek={report} />,
    marked: ['пока не знаю'],
    press: '2',
    reported: { lessonsPerWeek: 4 },
  },
  { field: <SexSelect sex={null} onSetSex={report} />, marked: ['Не важно'], press: 'Женский', reported: { sex: 2 } },
  { field: <SexSelect sex={3} onSetSex={report} />, marked: [], press: 'Не важно', reported: { sex: null } },
  {
    field: <ExamResultSelect desired examResult="0-30" onSetExamResult={report} />,
    marked: [],
    press: '80-100',
    reported: { examResult: '80-100' },
  },
  {
    field: <PupilCategoryIdSelect pupilCategoryId={12} onSetPupilCategory={report} />,
    marked: ['11 класс'],
    press: '1-3 года',
    reported: { pupilCategoryId: 17 },
  },
  {
    field: <LessonPlaceSelect onSetLessonPlace={report} />,
    marked: [],
    press: 'на дому',
    reported: { lessonPlace: 1 },
  },
  {
    field: <LessonPlaceSelect lessonPlace={6} onSetLessonPlace={report} />,
    marked: ['онлайн', 'у учителя'],
    press: 'онлайн',
    reported: { lessonPlace: 2 },
  },
  {
    field: <LessonPlaceSelect lessonPlace={7} onSetLessonPlace={report} />,
    marked: ['на дому', 'онлайн', 'у учителя', 'неважно'],
    press: 'неважно',
    reported: { lessonPlace: 7 },
  },
  {
    field: <MinMaxAgeSelect minAge={16} maxAge={50} onSetMinMaxAge={report} />,
    marked: ['до 25 лет', '25-50 лет'],
    press: 'от 50 лет',
    reported: { minAge: 50, maxAge: 90 },
  },
  { field: price(1000), marked: ['до 1000₽'], press: 'до 700₽', reported: { minPrice: 0, maxPrice: 700 } },
  { field: price(1000, 0, 2), marked: ['до 1000₽'], press: 'до 5000₽', reported: { minPrice: 0, maxPrice: 5000 } },
  { field: price(1000, null, 1), marked: [], press: 'до 1000₽', reported: { minPrice: 0, maxPrice: 1000 } },
  {
    field: (
      <SubjectAdditionsIdsSelect
        subjectAdditions={additions}
        subjectAdditionsIds={[2]}
        onSetSubjectAdditionIds={report}
      />
    ),
    marked: ['ОГЭ'],
    press: 'ОГЭ',
    reported: { subjectAdditionId: 2, checked: true },
  },
  {
    field: <TeacherStatusIdsSelect subjectId={2} teacherStatusIds={[1, 5]} onSetTeacherStatusIds={report} />,
    marked: ['Студент', 'Частный преподаватель'],
    press: 'Носитель языка',
    reported: { teacherStatusId: 7 },
  },
])('with $marked marked, a press on $press reports $reported', async ({ field, marked, press, reported }) => {
  await render(field);
  const buttons = page.getByRole('button').elements();
  expect(buttons.filter((button) => button.ariaPressed === 'true').map((button) => button.textContent)).toEqual(marked);
  await page.getByRole('button', { name: press, exact: true }).click();
  expect(report).toHaveBeenLastCalledWith(reported);
});

it('offers native speakers for languages only', async () => {
  await render(<TeacherStatusIdsSelect subjectId={8} teacherStatusIds={[7]} onSetTeacherStatusIds={report} />);
  expect(page.getByRole('button').elements()).toHaveLength(5);
});

const Purposes = () => {
  const [text, setText] = useState('');
  return (
    <PurposesDataSelect
      purposes={PURPOSE_SETS.SCHOOL}
      selectedPurposesData={[PURPOSES.OTHER]}
      purposesFreeText={text}
      onSetPurposeData={report}
      onSetPurposesFreeText={({ purposesFreeText }) => setText(purposesFreeText)}
    />
  );
};

it('takes a purpose in own words, until it is left without any', async () => {
  report.mockClear();
  await render(<Purposes />);
  const other = page.getByRole('button', { name: 'другое' });
  const field = page.getByPlaceholder('Укажите цель занятий');
  await other.click();
  await expect.element(field).toHaveFocus();
  await expect.element(field).toBeInvalid();
  await userEvent.keyboard('олимпиада');
  await userEvent.tab();
  await expect.element(field).toHaveValue('олимпиада');
  await expect.element(field).toBeValid();
  await field.clear();
  await expect.element(field).toBeInvalid();
  await userEvent.tab();
  await expect.element(other).toBeVisible();
  expect(report).not.toHaveBeenCalled();
});

/*
 * Draws the catalogue with three teachers and with none, and its action button before and after a
 * choice.
 */
import type { ComponentProps } from 'react';
import { ActionButton, TeacherCatalogue } from '../../src/widgets/TeacherCatalogue';
import { nothing, type States } from '../exhibit';
import { teacherNumber } from '../samples';

const Choose = () => <ActionButton text="Выбрать" />;

/**
 * The spread stands last so that a state can replace any default; teachers stay [] unless given.
 */
const catalogue = (props: Partial<ComponentProps<typeof TeacherCatalogue>>) => (
  <TeacherCatalogue
    teachers={[]}
    Actions={Choose}
    videoIdPrefix="showroom"
    onShowFullCard={nothing}
    loading={false}
    error={false}
    errorMessage="Ошибка загрузки репетиторов"
    empty={false}
    emptyText="Нет репетиторов"
    onRetry={nothing}
    {...props}
  />
);

export const size = { width: 900, height: 500 };

/**
 * Array map also passes the index, so a second parameter of teacherNumber would receive 0, 1 and 2
 * here.
 */
export const states: States = {
  'the first one presents himself': catalogue({ teachers: [2, 4, 6].map(teacherNumber) }),
  empty: catalogue({ empty: true }),
  'what can be done': <ActionButton text="Выбрать" />,
  'what has been done': <ActionButton text="Ждем ответ" isChosen />,
};

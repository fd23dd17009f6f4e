import { expect, it, vi } from 'vitest';
import type { OrderRelatedTeacher } from '../../../api';
import { bindToasts, type ToastOptions } from '../../../app/notices';
import { showOrderTeachersToasts } from './teacherToasts';

/** A teacher whose relation to the order is told by letters: "a" for exchanged contacts, "r" for a response. */
const teacher = (id: number, relation: string) =>
  ({
    id,
    fullName: `Репетитор ${id}`,
    cellPhone: `+7${id}`,
    orderData: { isAppointed: relation.includes('a'), isRequested: relation.includes('r') },
  }) as OrderRelatedTeacher;

const teachers = (relations: readonly string[]) => relations.map((relation, index) => teacher(index + 1, relation));

it.each([
  { before: [], now: ['r'], toasts: ['Новый отклик: У вас новый отклик'] },
  {
    before: [],
    now: ['r', 'r', 'ar', 'r'],
    toasts: ['Контакт репетитора: +73 Репетитор 3', 'Новые отклики: У вас 3 новых отклика'],
  },
  { before: ['r', 'a', 'r'], now: ['ar', 'a', 'r'], toasts: ['Контакт репетитора: +71 Репетитор 1'] },
  { before: ['r'], now: ['r', ...Array<string>(5).fill('r')], toasts: ['Новые отклики: У вас 5 новых откликов'] },
  { before: ['r'], now: ['r', ...Array<string>(21).fill('r')], toasts: ['Новые отклики: У вас 21 новый отклик'] },
])('from $before to $now: $toasts', ({ before, now, toasts }) => {
  const showToast = vi.fn<(toast: ToastOptions) => void>();
  bindToasts({ showToast, deleteToast: () => {} });
  showOrderTeachersToasts({ oldTeachers: teachers(before), newTeachers: teachers(now), onPressToast: () => {} });
  bindToasts();
  expect(showToast.mock.calls.map(([{ title, message }]) => `${title}: ${message}`)).toEqual(toasts);
});

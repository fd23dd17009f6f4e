import type { DealOperation, Invoice } from '../../src/api/records';
import { byIds } from '../find';
import type { Teacher, World } from '../world';
import type { IncomingPayment } from '../world/money';
import { toLesson } from './lessons';

/** The teacher's operations, newest first, each with the balance after it. */
export const toInvoices = ({ balanceOperations }: World, { id }: Teacher): Invoice[] => {
  let saldo = 0;
  return balanceOperations
    .filter(({ teacherId }) => teacherId === id)
    .sort((one, other) => one.dateOfCreation.localeCompare(other.dateOfCreation))
    .map(({ teacherId, ...operation }) => {
      saldo += operation.amount;
      return { ...operation, saldo };
    })
    .reverse();
};

export const balanceOf = (world: World, teacher: Teacher) => toInvoices(world, teacher)[0]?.saldo ?? 0;

export const toDealOperation = (
  world: World,
  { teacherId, lessonIds, ...payment }: IncomingPayment,
): DealOperation => ({ ...payment, lessons: byIds(world.lessons, lessonIds).map((lesson) => toLesson(world, lesson)) });

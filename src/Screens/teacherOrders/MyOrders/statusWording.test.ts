import { expect, it } from 'vitest';
import { OrderStatusCode } from '../../../enums';
import { getStatusWording } from './statusWording';

it.each([
  ['Отложена.', OrderStatusCode.Delayed, false, 'отложена'],
  ['Ждём ответа..', OrderStatusCode.Contacted, false, 'ждём ответа.'],
  ['Отложена.', OrderStatusCode.Delayed, true, 'занятия не начались'],
  ['К оплате.', OrderStatusCode.ToPay, true, 'занятия начались'],
  ['Проверена.', OrderStatusCode.Checked, true, 'проверена'],
])('%s (%i), paid per lesson: %s → %s', (name, id, paymentPerLesson, wording) => {
  expect(getStatusWording({ statusObject: { id, name }, forTeacher: { paymentPerLesson } })).toBe(wording);
});

import { describe, expect, it } from 'vitest';
import { LessonPlace } from '../../enums';
import { getHumanReadableOrderParamsFromOrder } from './readableOrder';

describe('an order in readable lines', () => {
  const order = {
    id: 501,
    orderDate: '2026-03-05T10:15:00',
    subject: { id: 8, name: 'Математика' },
    lessonPlace: LessonPlace.NOT_SET,
    information: 'Пожелания: вечером.',
    purpose: 'Цели: для себя.',
    maxPrice: 2000,
  };

  it('tells all that is known', () => {
    expect(getHumanReadableOrderParamsFromOrder({ order })).toEqual([
      { id: 0, heading: 'Заявка', text: '№ 501 от 5 марта 2026 г.' },
      { id: 1, heading: 'Предмет', text: 'Математика' },
      { id: 2, heading: 'Место занятий', text: 'не важно' },
      { id: 3, heading: 'Информация', text: 'Пожелания: вечером.' },
      { id: 4, heading: 'Цель', text: 'Цели: для себя.' },
      { id: 5, heading: 'Цена', text: 'до 2000₽' },
    ]);
  });

  it('leaves out what is not', () => {
    const bare = { ...order, id: 0, subject: null, information: '', purpose: null, maxPrice: 0 };
    expect(getHumanReadableOrderParamsFromOrder({ order: bare }).map(({ id }) => id)).toEqual([2]);
    expect(getHumanReadableOrderParamsFromOrder({ order: null })).toEqual([]);
  });
});

/*
 * Checks the three texts of a field that has them all, of one with a heading alone, and of one
 * without an entry, where each missing text has to come out as null.
 */
import { expect, it } from 'vitest';
import { getOrderFieldTexts } from './fieldHeadings';

it('knows what to call a field in each place', () => {
  expect(getOrderFieldTexts({ orderField: 'lessonPlace' })).toEqual({
    heading: 'Где вы хотели\nбы заниматься?',
    subheading: 'Онлайн дешевле и доступно больше репетиторов',
    shortHeading: 'Формат',
  });
  expect(getOrderFieldTexts({ orderField: 'districtIdWithAreaId' })).toEqual({
    heading: 'Ближайший район или метро?',
    subheading: null,
    shortHeading: null,
  });
  expect(getOrderFieldTexts({ orderField: 'phone' })).toEqual({ heading: null, subheading: null, shortHeading: null });
});

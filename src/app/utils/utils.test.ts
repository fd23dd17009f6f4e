import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { dayjs } from '../dates';
import {
  cleanHtml,
  generateUniqueId,
  getDeclinedMonthName,
  getLessonTime,
  getOrderPriceString,
  getRelativeDateAndTimeString,
  getUrlExtension,
  joinTexts,
  replaceBracketsInHTMLString,
  rgbaToHex,
  toggleItemInMap,
} from '.';

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

it.each([
  ['Pacific/Auckland', '2026-03-15T01:00:00+13:00', 'сегодня'],
  ['America/Los_Angeles', '2026-03-14T23:00:00-07:00', 'завтра'],
  ['Europe/Moscow', '2026-03-16T00:30:00+03:00', 'вчера'],
  ['Europe/Moscow', '2026-03-20T00:30:00+03:00', 'вс, 15 марта'],
])('reads a lesson day as written, beside the calendar day in %s', (zone, now, day) => {
  vi.stubEnv('TZ', zone);
  vi.setSystemTime(new Date(now));
  const lesson = { date: '2026-03-15T00:00:00Z', timeFrom: 36_000_000, timeTo: 39_900_000 };
  expect(getLessonTime(lesson, dayjs())).toMatchObject({
    day,
    time: `${day} 10:00-11:05`,
    dayOfWeek: 'воскресенье',
    dateWithMount: '15 марта',
    month: 'марта',
    montShort: 'март',
  });
});

it('tells a moment by its distance from today', () => {
  const now = dayjs('2026-03-15T12:00:00');
  expect(getRelativeDateAndTimeString('2026-03-15T09:05:00', now, { timeFormat: 'в H:mm' })).toBe('сегодня в 9:05');
  expect(getDeclinedMonthName(4, 'prepositional')).toBe('мае');
});

it.each([
  ['<p class=center>Привет<br></p><p><br></p><p> </p>', '<p>Привет</p>'],
  ['<ul><li></li></ul>', ''],
])('cleans %s', (html, cleaned) => expect(cleanHtml(html)).toBe(cleaned));

it('converts bare tags of the list only, keeping their case', () => {
  const toAngle = (htmlString: string) => replaceBracketsInHTMLString({ htmlString, replaceWith: 'angle' });
  expect(toAngle('[B]жирный[/B] [span class=x] [custom]')).toBe('<B>жирный</B> [span class=x] [custom]');
  expect(replaceBracketsInHTMLString({ htmlString: '<i>курсив</i> <custom>', replaceWith: 'square' })).toBe(
    '[i]курсив[/i] <custom>',
  );
});

it.each([
  [500, 1000, '500-1000 ₽ за 45 мин'],
  [0, 1500, 'до 1500 ₽ за 45 мин'],
  [500, null, 'от 500 ₽ за 45 мин'],
  [null, undefined, 'не указана'],
])('writes the price from %s to %s', (minPrice, maxPrice, text) => {
  expect(getOrderPriceString({ minPrice, maxPrice, lessonDuration: 45 })).toBe(text);
});

it.each([
  ['rgba(14, 148, 140, 1)', '#0e948c'],
  ['rgba(0,0,0,0.5)', '#808080'],
  ['rgb(1,2,3)', undefined],
  ['#fff', undefined],
])('turns %s into %s', (color, hex) => expect(rgbaToHex(color)).toBe(hex));

it('keeps ids apart, and gives back an equal map when an item is toggled twice', () => {
  expect(generateUniqueId('toast')).toMatch(/^toast-1-\w+$/);
  expect(generateUniqueId()).toMatch(/^id-2-\w+$/);
  const lessons = new Map([[1, { id: 1 }]]);
  expect(toggleItemInMap(toggleItemInMap(lessons, { id: 2 }), { id: 2 })).toEqual(lessons);
  expect(lessons.size).toBe(1);
  expect(getUrlExtension('/files/report.final.PDF?x=1#p2')).toBe('PDF');
});

it.each([
  ['only here', 'Бег.', 'Ходьба.', 'Бег.', 'Ходьба.'],
  ['only elsewhere', 'Бег.', 'Бег.', '', ''],
  ['nothing before', '', 'Отсюда', 'Оттуда', 'Оттуда\nОтсюда'],
  ['added here, changed elsewhere', 'Бег.', 'Бег. Плавание.', 'Ходьба.', 'Ходьба.\nПлавание.'],
  ['changed here, added elsewhere', 'Бег.', 'Ходьба.', 'Бег. Плавание.', 'Ходьба.\nПлавание.'],
  ['both changed', 'Бег.', 'Ходьба.', 'Плавание.', 'Плавание.\nХодьба.'],
  ['stored, but the answer got lost', 'Бег.', 'Бег. Ходьба.', 'Плавание.\nХодьба.', 'Плавание.\nХодьба.'],
  ['written anew in both, stored, but the answer got lost', 'Бег.', 'Сон.', 'Плавание.\nСон.', 'Плавание.\nСон.'],
  ['a word that stands in another one', 'Бег.', 'да', 'Когда', 'Когда\nда'],
  ['gone on here after that', 'Бег.', 'Бег. Ходьба.', 'Бег. Ход', 'Бег. Ходьба.'],
])('loses nothing of a text that was changed in two places: %s', (_what, before, here, elsewhere, joined) => {
  expect(joinTexts([before, here], elsewhere)).toBe(joined);
});

it.each([
  ['the first', 'Бег', 'Плавание'],
  ['the second', 'Ходьба', 'Плавание'],
  ['the last', 'Плавание', 'Плавание'],
  ['none', '', 'Плавание'],
  ['one that was added to elsewhere', 'Ходьба\nВ среду', 'Плавание\nВ среду'],
])('knows a text of its own that comes back, whichever was stored: %s', (_which, elsewhere, joined) => {
  expect(joinTexts(['', 'Бег', 'Ходьба', 'Плавание'], elsewhere)).toBe(joined);
});

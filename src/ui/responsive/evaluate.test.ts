/*
 * Pins down how a window width picks queries, how style sets are laid over each other, and when
 * results keep their identity. The cases use the theme's real queries, so moving a breakpoint
 * there changes what is expected here.
 */
import { expect, test } from 'vitest';
import { mediaQueries } from '../../app/theme';
import { queryResultAt } from './evaluate';

const names = ['sm', 'md', 'lg', 'xlg', 'xxlg', 'mobile', 'desktop'] as const;

// Widths sit on both sides of each boundary; 767.5 is floored to 767 and so stays in `sm`.
test.each([
  [320, 'sm mobile'],
  [767, 'sm mobile'],
  [767.5, 'sm mobile'],
  [768, 'md mobile'],
  [991, 'md mobile'],
  [992, 'lg desktop'],
  [1199, 'lg desktop'],
  [1200, 'xlg desktop'],
  [1499, 'xlg desktop'],
  [1500, 'xxlg desktop'],
])('a window %d wide is %s', (width, matching) => {
  const result = queryResultAt(mediaQueries, width);
  expect(names.filter((name) => result[name]).join(' ')).toBe(matching);
});

/**
 * Without the other ranges, a width of 800 matches nothing and reaches `default`.
 */
const onlyPhones = { sm: mediaQueries.sm };
/**
 * At 1000 both `lg` and `desktop` match: `c` is set by both and ends as `lg`, while `d` goes from
 * `common` to `desktop`.
 */
const layered = {
  lg: { b: 'lg', c: 'lg' },
  desktop: { c: 'desktop', d: 'desktop' },
  common: { a: 'common', d: 'common' },
};

test.each([
  ['a range over its half over common', mediaQueries, 1000, layered, { a: 'common', b: 'lg', c: 'lg', d: 'desktop' }],
  ['the half alone', mediaQueries, 1300, layered, { a: 'common', c: 'desktop', d: 'desktop' }],
  ['common alone', mediaQueries, 500, layered, { a: 'common', d: 'common' }],
  [
    'default where no named set matches',
    onlyPhones,
    800,
    { common: { a: 1 }, sm: { a: 2 }, default: { a: 3 } },
    { a: 3 },
  ],
  ['no default where one does', onlyPhones, 700, { common: { a: 1 }, sm: { a: 2 }, default: { a: 3 } }, { a: 2 }],
  ['a plain value', mediaQueries, 700, { default: 15, sm: 0 }, 0],
  ['the plain default', mediaQueries, 800, { default: 15, sm: 0 }, 15],
  ['nothing of foreign keys', mediaQueries, 700, { common: { a: 1 }, invalid: { a: 2 } }, { a: 1 }],
])('selects %s', (_what, queries, width, sets, selected) => {
  // A matching 0 must come back as 0: sets are chosen by whether the key exists, not by whether
  // its value is truthy.
  expect(queryResultAt(queries, width).select<unknown>(sets)).toEqual(selected);
});

test('gives the same objects until a range is left, so that nothing is drawn in vain', () => {
  const sets = { common: { width: 1 } };
  const result = queryResultAt(mediaQueries, 1000);
  expect(queryResultAt(mediaQueries, 1100)).toBe(result);
  expect(queryResultAt(mediaQueries, 1200)).not.toBe(result);
  // The last width was 1200, so this result is found again by the names that match, not by the
  // width.
  expect(queryResultAt(mediaQueries, 1000)).toBe(result);
  expect(result.select(sets)).toBe(result.select(sets));
});

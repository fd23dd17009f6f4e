/*
 * Checks that a toggle removes every copy of an item, appends a missing one last, and tells
 * purposes apart by key.
 */
import { expect, it } from 'vitest';
import { PURPOSES } from '../constants';
import { toggleItemInArr, togglePurposeDataInArrayOfPurposes } from './toggles';

it.each([
  { item: 3, items: [1, 3, 2, 3], remove: false, result: [1, 2] },
  { item: 4, items: [1, 2], remove: false, result: [1, 2, 4] },
  { item: 4, items: [1, 2], remove: true, result: [1, 2] },
])('toggling $item in $items gives $result', ({ item, items, remove, result }) => {
  // A frozen list makes the test fail if the toggle changes its input in place.
  expect(toggleItemInArr(item, Object.freeze(items), remove)).toEqual(result);
});

it('takes purposes of one name for two when their keys differ', () => {
  const { CATCH_UP_MISSED_TOPICS, FILL_OUT_MISSING_TOPICS, FOR_WORK } = PURPOSES;
  const both = [CATCH_UP_MISSED_TOPICS, FOR_WORK, FILL_OUT_MISSING_TOPICS];
  // As it comes back from the server: an equal record, not the same one.
  const pressed = { ...FILL_OUT_MISSING_TOPICS };
  const one = togglePurposeDataInArrayOfPurposes({ purposeData: pressed, purposesData: Object.freeze(both) });
  expect(one).toEqual([CATCH_UP_MISSED_TOPICS, FOR_WORK]);
  // Equal to `both` only because the purpose switched off was its last: switching it on again
  // appends it.
  expect(togglePurposeDataInArrayOfPurposes({ purposeData: pressed, purposesData: one })).toEqual(both);
});

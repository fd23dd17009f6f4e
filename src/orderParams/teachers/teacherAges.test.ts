/*
 * Plays the age choice as a user meets it: a stored range ticks some of three boxes, and a press
 * on a box leads to a new range. `press` and `getTicks` wrap the functions under test so that the
 * table can speak in plain pairs of ages.
 */
import { expect, it } from 'vitest';
import { MinMaxAgeGroup } from '../../enums';
import {
  getMinMaxAge,
  getMinMaxAgeGroup,
  isFirstMinMaxAgeGroup,
  isSecondMinMaxAgeGroup,
  isThirdMinMaxAgeGroup,
  mergeMinMaxAgeGroup,
} from './teacherAges';

type Ages = [number | null, number | null];

const ANY: Ages = [null, null];

/** The three boxes of the age choice: "до 25 лет", "25-50 лет", "от 50 лет". */
const BOXES: Ages[] = [
  [16, 25],
  [25, 50],
  [50, 90],
];

const press = ([newMinAge, newMaxAge]: Ages, [currentMinAge, currentMaxAge]: Ages): Ages => {
  const { minAge, maxAge } = getMinMaxAge({ newMinAge, newMaxAge, currentMinAge, currentMaxAge });
  return [minAge, maxAge];
};

/**
 * The second box is asked last because its tick depends on the other two.
 */
const getTicks = ([minAge, maxAge]: Ages) => {
  const group = getMinMaxAgeGroup({ minAge, maxAge });
  const isFirst = isFirstMinMaxAgeGroup(group);
  const isThird = isThirdMinMaxAgeGroup(group);
  return [isFirst, isSecondMinMaxAgeGroup(group, isFirst, isThird), isThird];
};

// Entry i of `afterPress` is the result of pressing box i. With 16-25 stored, pressing 50-90 gives
// 16-90, as a range can't skip the middle; for the same reason pressing the second box at 16-90
// changes nothing. A stored 18-30 matches no group and is simply replaced.
it.each<{ stored: Ages; ticks: boolean[]; afterPress: Ages[] }>([
  { stored: ANY, ticks: [false, false, false], afterPress: BOXES },
  { stored: [18, 30], ticks: [false, false, false], afterPress: BOXES },
  { stored: [16, 25], ticks: [true, false, false], afterPress: [ANY, [16, 50], [16, 90]] },
  { stored: [25, 50], ticks: [false, true, false], afterPress: [[16, 50], ANY, [25, 90]] },
  {
    stored: [16, 50],
    ticks: [true, true, false],
    afterPress: [
      [25, 50],
      [16, 25],
      [16, 90],
    ],
  },
  { stored: [50, 90], ticks: [false, false, true], afterPress: [[16, 90], [25, 90], ANY] },
  {
    stored: [25, 90],
    ticks: [false, true, true],
    afterPress: [
      [16, 90],
      [50, 90],
      [25, 50],
    ],
  },
  {
    stored: [16, 90],
    ticks: [true, true, true],
    afterPress: [
      [25, 90],
      [16, 90],
      [16, 50],
    ],
  },
])('with $stored stored, the boxes are $ticks and lead to $afterPress', ({ stored, ticks, afterPress }) => {
  expect(getTicks(stored)).toEqual(ticks);
  // Each press starts from the stored range, not from the result of the press before.
  expect(BOXES.map((box) => press(box, stored))).toEqual(afterPress);
});

it('takes over a new range that is no group', () => {
  expect(press([20, 40], [16, 25])).toEqual([20, 40]);
  expect(press(ANY, [16, 25])).toEqual(ANY);
});

// A null group counts as `NOT_SET`, which changes nothing in the exclusive or.
it('keeps the groups when none is pressed', () => {
  expect(mergeMinMaxAgeGroup({ newMinMaxAgeGroup: null, currentMinMaxAgeGroup: MinMaxAgeGroup.SECOND_THIRD })).toBe(
    MinMaxAgeGroup.SECOND_THIRD,
  );
});

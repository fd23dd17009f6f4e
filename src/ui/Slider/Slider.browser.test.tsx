/*
 * Checks the slider in a real browser with drags, presses and keys. `Prices` feeds each change
 * back as new values, as a parent must, while the spy records finished gestures only. Expected
 * positions follow from the fixed width: a value v has its middle at 11 + 2v.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { drag } from '../../../tools/drag';
import { Slider } from './Slider';

const onFinish = vi.fn();
beforeEach(() => onFinish.mockClear());

/** 222 wide, so that the middles of the markers have 200 to go: 2 for each unit. */
const Prices = ({ start }: { start: number[] }) => {
  const [values, setValues] = useState(start);
  return (
    <View style={{ width: 222, height: 50, flexDirection: 'row' }}>
      <Slider
        aria-label="Цена"
        values={values}
        min={0}
        max={100}
        step={10}
        onValuesChange={setValues}
        onValuesChangeFinish={onFinish}
      />
    </View>
  );
};

const marker = (name: string) => page.getByRole('slider', { name });
/**
 * Measured at each call, because the marker moves between the steps of a test.
 */
const middleOf = (name: string) => {
  const { x, y, width, height } = marker(name).element().getBoundingClientRect();
  return { x: x + width / 2, y: y + height / 2 };
};

test.each([{ finger: false }, { finger: true }])(
  'a marker follows a drag up to its neighbour (finger: $finger)',
  async ({ finger }) => {
    await render(<Prices start={[20, 60]} />);
    // From 60 a drag of 43 is 21.5 units, giving 81.5, which settles on 80 at a step of 10; the
    // middle is then at 11 + 160 = 171.
    await drag({ from: middleOf('Цена, до'), by: { x: 43 }, finger });
    await expect.element(marker('Цена, до')).toHaveAttribute('aria-valuenow', '80');
    expect(middleOf('Цена, до').x).toBe(171);
    // A drag of 160 would take 20 to 100, but the marker stops at 70, one step short of its
    // neighbour at 80.
    await drag({ from: middleOf('Цена, от'), by: { x: 160 }, finger });
    await expect.element(marker('Цена, от')).toHaveAttribute('aria-valuenow', '70');
    expect(onFinish.mock.calls).toEqual([[[20, 80]], [[70, 80]]]);
  },
);

test('a press on the track brings the nearest marker; a finger that scrolls past does not', async () => {
  await render(<Prices start={[20, 60]} />);
  const { y } = middleOf('Цена, до');
  // A finger moving straight down is a scroll: the value stays at 60 and no finish is reported, as
  // the single call at the end shows.
  await drag({ from: { x: 205, y }, by: { y: 60 }, finger: true });
  await expect.element(marker('Цена, до')).toHaveAttribute('aria-valuenow', '60');
  // A press at 205 means (205 - 11) / 2 = 97, which rounds to 100; the marker at 60 is nearer than
  // the one at 20.
  await drag({ from: { x: 205, y }, by: {} });
  await expect.element(marker('Цена, до')).toHaveAttribute('aria-valuenow', '100');
  expect(onFinish.mock.calls).toEqual([[[20, 100]]]);
});

test('moves by keyboard', async () => {
  await render(<Prices start={[50]} />);
  // Two steps up and one down lead from 50 through 60 and 70 back to 60. A lone marker bears the
  // plain label, without "от" or "до".
  await userEvent.keyboard('{Tab}{ArrowRight}{ArrowRight}{ArrowLeft}');
  await expect.element(marker('Цена')).toHaveAttribute('aria-valuenow', '60');
  await userEvent.keyboard('{Home}');
  await expect.element(marker('Цена')).toHaveAttribute('aria-valuenow', '0');
});

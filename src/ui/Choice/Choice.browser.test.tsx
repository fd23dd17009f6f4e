/*
 * Checks the radio, the checkbox, the switch and the pill in a browser. What the first three have
 * in common runs over one table of samples; marks, arrow keys, the switch's knob and the wrapping
 * of a pill have tests of their own. The components are controlled, so a test changes their state
 * by rendering them again with other props.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setMotion } from '../../../tools/motion';
import { Checkbox, CheckboxButton, Radio, Switch } from '.';

type Sample = { checked: boolean; onPress: () => void; disabled?: boolean };

/**
 * Gives the three controls one set of props; the switch calls its state value, so its sample
 * translates.
 */
const samples: [name: string, role: 'radio' | 'checkbox' | 'switch', sample: ComponentType<Sample>][] = [
  ['Radio', 'radio', (props) => <Radio {...props}>Очно</Radio>],
  ['Checkbox', 'checkbox', (props) => <Checkbox {...props}> Очно </Checkbox>],
  ['Switch', 'switch', ({ checked, ...props }) => <Switch {...props} value={checked} label="Очно" />],
];

test.each(samples)('%s shows what it is given and is worked by pointer and keyboard', async (_name, role, Sample) => {
  const onPress = vi.fn();
  const screen = await render(<Sample checked={false} onPress={onPress} />);
  const control = page.getByRole(role, { name: 'Очно', exact: true });
  await control.click();
  // The click has left the focus on the control, so the space bar works it too.
  await userEvent.keyboard(' ');
  // Two presses are reported, yet the control stays unchecked, because its prop has not changed.
  expect(onPress).toHaveBeenCalledTimes(2);
  await expect.element(control).not.toBeChecked();

  await screen.rerender(<Sample checked onPress={onPress} />);
  await expect.element(control).toBeChecked();
  await screen.rerender(<Sample checked disabled onPress={onPress} />);
  // Forced past the wait for an enabled control; the count must stay at 2.
  await control.click({ force: true });
  expect(onPress).toHaveBeenCalledTimes(2);
  await expect.element(control).toHaveStyle({ opacity: '0.5' });
});

// The switch is left out: it has a sliding knob instead of a mark.
test.each(samples.slice(0, 2))(
  'the mark of a %s rests at first and grows in when checked',
  async (_name, _role, Sample) => {
    await setMotion(true);
    const screen = await render(<Sample checked={false} onPress={vi.fn()} />);
    // The frame stands just before the text, and its first child is the view that is animated.
    const mark = page.getByText('Очно').element().previousElementSibling?.firstElementChild;
    if (!mark) throw new Error('no mark');
    const seen = () => getComputedStyle(mark).opacity;
    // Hidden and without an animation: a mark that starts unchecked must not play its way out.
    expect([seen(), mark.getAnimations().length]).toEqual(['0', 0]);
    await screen.rerender(<Sample checked onPress={vi.fn()} />);
    // Read straight after the change, while the mark is still growing in; at 1 it would have
    // jumped.
    expect(Number(seen())).toBeLessThan(1);
    await expect.poll(seen).toBe('1');
    await screen.rerender(<Sample checked={false} onPress={vi.fn()} />);
    await expect.poll(seen).toBe('0');
  },
);

test('the arrow keys choose among the radios of one question', async () => {
  const onPress = vi.fn();
  // Each radio sits in a view of its own, so the arrow keys have to find the others beyond their
  // direct parent.
  const question = (...answers: string[]) => (
    <View>
      {answers.map((answer) => (
        <View key={answer}>
          <Radio checked={false} disabled={answer === 'Не знаю'} onPress={() => onPress(answer)}>
            {answer}
          </Radio>
        </View>
      ))}
    </View>
  );
  await render(
    <>
      {question('Очно', 'Не знаю', 'Онлайн')}
      {question('Утром', 'Вечером')}
    </>,
  );
  // Tab focuses "Очно". Down passes the disabled answer and picks "Онлайн", right goes round the
  // end to "Очно", and up goes round the other way to "Онлайн". The second question is not
  // touched.
  await userEvent.keyboard('{Tab}{ArrowDown}{ArrowRight}{ArrowUp}');
  expect(onPress.mock.calls).toEqual([['Онлайн'], ['Очно'], ['Онлайн']]);
  await expect.element(page.getByRole('radio', { name: 'Онлайн' })).toHaveFocus();
});

test('the knob of a switch slides to the other end, over the colours it is given', async () => {
  const sample = (value: boolean) => <Switch aria-label="Звук" value={value} colors={['red', 'blue']} />;
  const screen = await render(sample(false));
  const control = page.getByRole('switch', { name: 'Звук' });
  const track = control.element().firstElementChild;
  const knob = track?.firstElementChild;
  if (!track || !knob) throw new Error('no knob');
  // The distance is taken from the track's left edge, so the place of the switch on the page
  // doesn't matter.
  const look = () => [
    Math.round(knob.getBoundingClientRect().left - track.getBoundingClientRect().left),
    getComputedStyle(track).backgroundColor,
  ];
  expect(look()).toEqual([3, 'rgb(255, 0, 0)']);
  await screen.rerender(sample(true));
  // The knob's margin of 3 and its travel of 18 make 21.
  await expect.poll(look).toEqual([21, 'rgb(0, 0, 255)']);
});

test('a pill wraps its text and stays within its parent', async () => {
  await render(
    <View style={{ width: 200, alignItems: 'flex-start' }}>
      <CheckboxButton checked text="Подготовка к олимпиадам и поступлению в вуз" />
      <CheckboxButton checked={false} text="ЕГЭ" />
    </View>,
  );
  const long = page.getByRole('button', { name: /олимпиадам/ });
  await expect.element(long).toHaveAttribute('aria-pressed', 'true');
  const { width, height } = long.element().getBoundingClientRect();
  expect(width).toBeLessThanOrEqual(200);
  // Padding of 10 above and below, and three lines of 22, make 86.
  expect(height).toBe(20 + 3 * 22);
});

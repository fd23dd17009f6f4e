/*
 * Runs the presence hook and the animated view in a real browser. The first test steps a fake
 * clock through an exit of 300 ms; the second reads the timing that the browser computed for the
 * animation.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setMotion } from '../../../tools/motion';
import { Animations } from '../../app/theme';
import { AnimatedView } from './AnimatedView';
import { usePresence } from './usePresence';

const onGone = vi.fn();
const Leaving = ({ visible }: { visible: boolean }) =>
  usePresence(visible, 300, onGone) ? <AnimatedView testID="content" /> : null;

// Motion is set while the real timers still run; the clock is faked only afterwards.
beforeEach(async () => {
  onGone.mockClear();
  await setMotion(true);
  vi.useFakeTimers();
});
afterEach(() => vi.useRealTimers());

test('content stays until its exit has ended, and for good when shown again before', async () => {
  const { rerender } = await render(<Leaving visible />);
  const content = page.getByTestId('content');
  await rerender(<Leaving visible={false} />);
  // One millisecond before the exit would end.
  await vi.advanceTimersByTimeAsync(299);
  expect(content.query()).not.toBeNull();
  await rerender(<Leaving visible />);
  // Far beyond the 300 ms: showing the content again has cleared the pending timer, so neither
  // removal nor `onGone` may follow.
  await vi.advanceTimersByTimeAsync(1000);
  expect(content.query()).not.toBeNull();
  expect(onGone).not.toHaveBeenCalled();

  await rerender(<Leaving visible={false} />);
  await vi.advanceTimersByTimeAsync(300);
  await expect.element(content).not.toBeInTheDocument();
  // Another second would reveal a second call.
  await vi.advanceTimersByTimeAsync(1000);
  expect(onGone).toHaveBeenCalledTimes(1);
});

const Moving = () => (
  <AnimatedView
    testID="content"
    style={{ animationName: Animations.zoomAndFadeIn, animationDuration: 200, animationDelay: 100 }}
  />
);
const timing = () => page.getByTestId('content').element().getAnimations()[0]?.effect?.getComputedTiming();

test('runs keyframes, and at once for people who want less motion', async () => {
  const { unmount } = await render(<Moving />);
  const [animation] = page.getByTestId('content').element().getAnimations();
  expect(timing()).toMatchObject({ delay: 100, duration: 200, fill: 'both' });
  // At 100 ms the delay has just passed, which puts the view at the beginning of its keyframes.
  if (animation) animation.currentTime = 100;
  await expect.element(page.getByTestId('content')).toHaveStyle({ opacity: '0' });
  await unmount();

  // The times are worked out while rendering, so the setting has to change before the new view is
  // drawn.
  await setMotion(false);
  await render(<Moving />);
  expect(timing()).toMatchObject({ delay: 0, duration: 0 });
});

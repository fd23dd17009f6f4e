import { View } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { doublePress } from '../../../../tools/doublePress';
import { setMotion } from '../../../../tools/motion';
import { RemoveButtons } from './RemoveButtons';

const onRemove = vi.fn();
const button = (name: string) => page.getByRole('button', { name, exact: true });

beforeEach(() => onRemove.mockClear());

it('counts down by keyboard too, removes once, and can try again with a countdown anew', async () => {
  const withButtons = (disabled: boolean) => (
    <View style={{ height: 400 }}>
      <RemoveButtons timeout={2} disabled={disabled} onRemove={onRemove} onActivate={() => {}} onCancel={() => {}} />
    </View>
  );
  const { rerender } = await render(withButtons(false));
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(page.getByText('2 сек.')).toBeVisible();
  await expect.element(page.getByText('0 сек.')).toBeVisible();
  expect(onRemove).toHaveBeenCalledTimes(1);

  // While the removal is on its way it can't be taken back.
  await rerender(withButtons(true));
  await expect.element(button('Отмена')).toBeDisabled();
  await rerender(withButtons(false));

  // The removal has failed, since the countdown is still there.
  await button('Удалить').click();
  expect(onRemove).toHaveBeenCalledTimes(2);
  await button('Удалить репетитора').click();
  await expect.element(page.getByText('2 сек.')).toBeVisible();
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(button('Удалить репетитора')).toBeVisible();
  expect(onRemove).toHaveBeenCalledTimes(2);
});

it('a double press starts the countdown, and neither ends it nor removes at once', async () => {
  await setMotion(true);
  await render(
    <View style={{ height: 400 }}>
      <RemoveButtons timeout={60} disabled={false} onRemove={onRemove} onActivate={() => {}} onCancel={() => {}} />
    </View>,
  );
  await doublePress(button('Удалить репетитора'));
  await expect.element(button('Отмена')).toBeVisible();
  expect(onRemove).not.toHaveBeenCalled();
});

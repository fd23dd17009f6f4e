/*
 * Opens the menu with two of its three sources and follows the order of the calls after a choice.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AttachDocumentMenuModal } from '.';

test('offers the sources that have an action, and runs the chosen one once the menu has been closed', async () => {
  const calls: string[] = [];
  const call = (name: string) => vi.fn(() => void calls.push(name));
  await render(
    <AttachDocumentMenuModal
      visibility
      onRequestClose={call('close')}
      gallery={call('gallery')}
      takePhoto={call('photo')}
    />,
  );
  await expect
    .poll(() =>
      page
        .getByRole('dialog')
        .getByRole('button')
        .elements()
        .map((button) => button.textContent),
    )
    .toEqual(['Галерея', 'Камера']);
  // `visibility` stays true here, so Escape only reports `close` and the buttons remain to be
  // pressed.
  await userEvent.keyboard('{Escape}');
  await page.getByRole('button', { name: 'Камера' }).click();
  // The second `close` comes from the choice; `photo` follows after a delay, hence the polling.
  await expect.poll(() => calls).toEqual(['close', 'close', 'photo']);
});

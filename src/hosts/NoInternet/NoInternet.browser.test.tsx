import { useState } from 'react';
import { Text, TextInput } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Modal } from '../../ui';
import { NoInternet } from '.';

const connect = (isConnected: boolean) => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isConnected);
  window.dispatchEvent(new Event(isConnected ? 'online' : 'offline'));
};

const Dialog = () => {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <Modal visible={isOpen} onRequestClose={() => setIsOpen(false)}>
      <TextInput aria-label="Заметка" />
    </Modal>
  );
};

it('leaves a dialog under it open, whatever is pressed, and gives the focus back', async () => {
  const cover = page.getByRole('dialog', { name: 'Нет подключения к интернету' });
  const note = page.getByLabelText('Заметка');
  await render(
    <>
      <Dialog />
      <NoInternet />
    </>,
  );
  await note.fill('позвонить');

  connect(false);
  await expect.element(cover).toBeVisible();
  await userEvent.keyboard('{Escape}');
  // What a phone's back gesture comes to.
  (cover.element() as HTMLDialogElement).close();
  await expect.element(cover).toBeVisible();

  connect(true);
  await expect.element(cover).not.toBeInTheDocument();
  await expect.element(note).toHaveFocus();
  await expect.element(note).toHaveValue('позвонить');
});

it('covers an open dialog of a phone, which no back action closes then', async () => {
  const { Cover } = await vi.importActual<typeof import('./Cover')>('./Cover.tsx');
  const { ModalLayer } = await vi.importActual<typeof import('../../ui/Modal/ModalLayer')>(
    '../../ui/Modal/ModalLayer.tsx',
  );
  const close = vi.fn();
  const app = (isConnected: boolean) => (
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <ModalLayer active onRequestClose={close} />
      {!isConnected && (
        <Cover name="Нет связи">
          <Text>Нет связи</Text>
        </Cover>
      )}
    </SafeAreaInsetsContext>
  );
  const screen = await render(app(false));
  await expect.element(page.getByRole('dialog').getByText('Нет связи')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  expect(close).not.toHaveBeenCalled();
  await screen.rerender(app(true));
  await userEvent.keyboard('{Escape}');
  expect(close).toHaveBeenCalledOnce();
});

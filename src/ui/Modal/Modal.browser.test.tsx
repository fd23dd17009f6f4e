/*
 * Checks in a browser how dialogs take and return the focus, stack, close, keep presses from the
 * row behind them and fit the window. `Row` nests a second dialog in its first, `FieldsInDialog`
 * holds a dropdown and a time picker in one that stays open, and other tests render a bare
 * `Modal`. The mocks at the top are shared, so they are cleared before each test. Tests that swap
 * globals, timers or the viewport height put them back themselves.
 */
import { useState } from 'react';
import { Pressable, Text, TextInput, View } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { doublePress } from '../../../tools/doublePress';
import { setMotion } from '../../../tools/motion';
import { DateTimePicker } from '../DateTimePicker';
import { Dropdown } from '../Dropdown';
import { Modal } from './Modal';
import { ModalBody } from './ModalBody';

const onClose = vi.fn();
const onRowPress = vi.fn();

beforeEach(() => {
  onClose.mockClear();
  onRowPress.mockClear();
});

/** A dialog shown from within a row that can itself be pressed. */
const Row = ({ name }: { name: string }) => {
  // Each row has its own state, so the outer and the nested dialog open and close apart. The
  // nesting ends at the second, whose name fails the test below.
  const [visible, setVisible] = useState(false);
  // Only clears `visible`. `onClose` comes later, when the modal has finished leaving.
  const close = () => setVisible(false);
  return (
    <Pressable onPress={onRowPress}>
      <Pressable role="button" onPress={() => setVisible(true)}>
        <Text>Открыть {name}</Text>
      </Pressable>
      <Modal visible={visible} onRequestClose={close} onClose={onClose}>
        <ModalBody headingTitle={name} onRequestClose={close} style={{ width: 400 }}>
          <TextInput aria-label={`Поле ${name}`} />
          {name === 'Первое' && <Row name="Второе" />}
        </ModalBody>
      </Modal>
    </Pressable>
  );
};

const FieldsInDialog = () => {
  // An index into the options, so 0 is A1.
  const [level, setLevel] = useState(0);
  const [time, setTime] = useState('14:30');
  return (
    <Modal visible onRequestClose={() => {}}>
      <Dropdown label="Уровень" options={['A1', 'A2', 'B1']} selected={level} onSelect={setLevel} />
      <DateTimePicker label="Начало" mode="time" value={time} onChange={(start) => setTime(start.format('HH:mm'))} />
    </Modal>
  );
};

const opener = (name: string) => page.getByRole('button', { name: `Открыть ${name}` });
const dialog = (name: string) => page.getByRole('dialog', { name });
/**
 * A locator looks its element up at each use, so it can be made before anything is rendered.
 */
const field = page.getByRole('textbox', { name: 'Поле Первое' });

// The close icon is the first stop in the dialog and the opener of the second the last. Shift+Tab
// from the first and Tab from the last must therefore wrap round instead of leaving for the page.
test('holds the keyboard while open, and gives it back', async () => {
  await render(<Row name="Первое" />);
  await opener('Первое').click();
  await expect.element(dialog('Первое')).toHaveFocus();
  const closeIcon = dialog('Первое').getByRole('button', { name: 'Закрыть' });
  await userEvent.tab();
  await expect.element(closeIcon).toHaveFocus();
  await userEvent.tab({ shift: true });
  await expect.element(opener('Второе')).toHaveFocus();
  await userEvent.tab();
  await expect.element(closeIcon).toHaveFocus();

  // Escape must close the second dialog alone, and the focus must go back to its opener inside the
  // first.
  await opener('Второе').click();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog('Второе')).not.toBeInTheDocument();
  await expect.element(opener('Второе')).toHaveFocus();
  // Moves the focus off the nested opener, so that the second Escape is pressed from a text field
  // and must still close the dialog.
  await field.click();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog('Первое')).not.toBeInTheDocument();
  await expect.element(opener('Первое')).toHaveFocus();
});

test('a list and a picker that open over a dialog take the keyboard, and give it back to their field', async () => {
  await render(<FieldsInDialog />);
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(page.getByRole('option', { name: 'A1' })).toHaveFocus();
  // The list opens on the selected A1; one step down and Enter pick A2, which the name of the
  // button then shows.
  await userEvent.keyboard('{ArrowDown}{Enter}');
  await expect.element(page.getByRole('button', { name: 'Уровень, A2' })).toHaveFocus();

  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(page.getByRole('spinbutton', { name: 'Часы' })).toHaveFocus();
  // One step down takes the hours from 14 to 15, so 14:30 becomes 15:30 once it is confirmed.
  await userEvent.keyboard('{ArrowDown}');
  await page.getByRole('button', { name: 'Готово' }).click();
  await expect.element(page.getByRole('button', { name: 'Начало, 15:30' })).toHaveFocus();
});

test('only the uppermost darkens the page in full', async () => {
  // One colour per open dialog, in document order: the lower comes first and the upper last.
  const darkness = () =>
    page
      .getByRole('dialog')
      .elements()
      .map((element) => getComputedStyle(element).backgroundColor);
  await render(<Row name="Первое" />);
  await opener('Первое').click();
  await opener('Второе').click();
  await expect.poll(darkness).toEqual(['rgba(0, 0, 0, 0.2)', 'rgba(0, 0, 0, 0.5)']);
  await userEvent.keyboard('{Escape}');
  // With the upper one gone, the lower must go from 0.2 back to the full 0.5.
  await expect.poll(darkness).toEqual(['rgba(0, 0, 0, 0.5)']);
});

test("the back gesture of a phone's browser closes the top one", async () => {
  const watchers: CloseWatcher[] = [];
  // Records each watcher as it is made, so that the test can ask it to close as the browser would.
  // It has to be in place before a dialog opens.
  class Watcher extends CloseWatcher {
    constructor() {
      super();
      watchers.push(this);
    }
  }
  vi.stubGlobal('CloseWatcher', Watcher);
  await render(<Row name="Первое" />);
  await opener('Первое').click();
  await opener('Второе').click();
  watchers.at(-1)?.requestClose();
  await expect.element(dialog('Второе')).not.toBeInTheDocument();
  await expect.element(dialog('Первое')).toBeVisible();
  vi.unstubAllGlobals();
});

// React passes events from a portal on to the component that rendered it, so clicks in the dialog
// could reach the row's `onRowPress`. The count is checked last, to cover all the clicks.
test('only a press beside the card closes it, and none reaches the row behind', async () => {
  await render(<Row name="Первое" />);
  await opener('Первое').click();
  // The title lies in the card, so this press must leave the dialog open. The exact match keeps
  // out the opener, whose text holds the same word.
  await page.getByText('Первое', { exact: true }).click();
  await expect.element(dialog('Первое')).toHaveFocus();
  // Close to the left edge, beside the card of width 400.
  await dialog('Первое').click({ position: { x: 20, y: 400 } });
  await expect.element(dialog('Первое')).not.toBeInTheDocument();
  expect(onRowPress).not.toHaveBeenCalled();
});

test('a double press opens it and presses nothing in it', async () => {
  await setMotion(true);
  await render(
    <View style={{ marginTop: 100 }}>
      <Row name="Первое" />
    </View>,
  );
  await doublePress(opener('Первое'));
  // Focus on the dialog itself shows that the second press neither closed it nor went to a control
  // inside.
  await expect.element(dialog('Первое')).toHaveFocus();
});

test('reports once that it has gone, and keeps its content when shown again before', async () => {
  await setMotion(true);
  // Only these two are faked, so the exit delay moves by hand while the browser's other clocks run
  // on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const modal = (visible: boolean) => (
    <Modal visible={visible} onRequestClose={() => {}} onClose={onClose}>
      <TextInput aria-label="Поле Первое" />
    </Modal>
  );
  const screen = await render(modal(false));
  // A modal that was never shown has nothing to report.
  expect(onClose).not.toHaveBeenCalled();
  await screen.rerender(modal(true));
  await field.fill('начато');
  await screen.rerender(modal(false));
  await screen.rerender(modal(true));
  // Longer than the 200 ms exit: had showing it again not cancelled the pending end, `onClose`
  // would have been called by now.
  await vi.advanceTimersByTimeAsync(300);
  expect(onClose).not.toHaveBeenCalled();
  // The field keeps its own text, so a remount would have emptied it.
  await expect.element(field).toHaveValue('начато');

  await screen.rerender(modal(false));
  // The exit takes 200 ms: at 199 nothing is reported yet, and the next millisecond brings the
  // single call.
  await vi.advanceTimersByTimeAsync(199);
  expect(onClose).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(onClose).toHaveBeenCalledTimes(1);
  vi.useRealTimers();
  await expect.element(field).not.toBeInTheDocument();
});

test('stands in the part of the window that an on-screen keyboard leaves free', async () => {
  const seen = window.visualViewport;
  if (!seen) throw new Error('no visual viewport');
  await render(
    <Modal visible onRequestClose={() => {}} contentContainerStyle={{ justifyContent: 'flex-end' }}>
      <View testID="last" style={{ height: 50 }} />
    </Modal>,
  );
  const bottom = () => page.getByTestId('last').element().getBoundingClientRect().bottom;
  await expect.poll(bottom).toBe(800);
  // Acts as a keyboard that covers the lower 300 of the 800 pixels; the event below makes the
  // layer read the height again.
  const height = vi.spyOn(seen, 'height', 'get').mockReturnValue(500);
  seen.dispatchEvent(new Event('resize'));
  // Read without polling: the layer must have moved by the time the event has been handled.
  expect(bottom()).toBe(500);
  height.mockRestore();
  seen.dispatchEvent(new Event('resize'));
});

// A least height beats a greatest one in CSS, so 2000 would push the end of the card out of an
// 800-pixel window. The auto margin holds the marker at that end, where its bottom edge shows the
// overflow.
test('a card is no higher than the window, whatever height it asks for', async () => {
  await render(
    <Modal visible onRequestClose={() => {}}>
      <ModalBody headingTitle="Первое" style={{ minHeight: 2000 }}>
        <View testID="last" style={{ marginTop: 'auto', height: 50 }} />
      </ModalBody>
    </Modal>,
  );
  await expect.poll(() => page.getByTestId('last').element().getBoundingClientRect().bottom).toBeLessThanOrEqual(800);
});

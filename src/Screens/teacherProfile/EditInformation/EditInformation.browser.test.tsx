import { useEffect, useState } from 'react';
import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { byId } from '../../../../sandbox/find';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import { closesUnasked } from '../../../../tools/closesUnasked';
import { AppEvents, emit } from '../../../app/events';
import { useSelector } from '../../../app/store';
import { selectTeacherEdit } from '../../../features/teacherProfile/teacherEdit';
import { Button, Text } from '../../../ui';
import { Notices } from '../EditTeacher/Notices';
import EditInformation from '.';

/** The profile editor lies beneath. */
const OverProfile = () => {
  const { controls } = useSelector(selectTeacherEdit);
  useEffect(() => controls.initialize(), [controls]);
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      <Notices />
      <Button onPress={() => setIsOpen(false)}>
        <Text>Назад</Text>
      </Button>
      {isOpen && <EditInformation />}
    </>
  );
};

const button = (name: string) => page.getByRole('button', { name, exact: true });

it('saves the text in the form in which it is kept; a refusal says why, and a press repeats it', async () => {
  const sandbox = createSandbox();
  const { profile } = byId(sandbox.world.teachers, 2);
  profile.information = '[P][b]Обо мне[/b][/P]<script>alert(1)</script>';
  const { goBack } = await openScreen(OverProfile, { as: BORIS, width: 390, sandbox });
  const text = page.getByRole('textbox', { name: 'О репетиторе' });
  await expect.element(text).toHaveTextContent(/^Обо мне$/);
  await text.click();
  await userEvent.keyboard('{Control>}{End}{/Control}{Enter}');
  await page.getByRole('checkbox', { name: 'Нумерованный список' }).click();
  await userEvent.keyboard('план');
  expect(closesUnasked()).toBe(false);
  sandbox.next('POST /api/teacher/edit', { refuse: { errorMessage: 'Слишком низкая стоимость' } });
  await button('Сохранить').click();
  expect(goBack).toHaveBeenCalled();
  await expect.element(page.getByRole('alert')).toHaveTextContent('Слишком низкая стоимость');
  await button('Повторить попытку').click();
  await expect.poll(() => page.getByRole('alert').elements()).toEqual([]);
  expect(byId(sandbox.world.teachers, 2).profile.information).toBe(
    '[p][b]Обо мне[/b][/p][ol][li][b]план[/b][/li][/ol]',
  );
});

it('waits for a profile that is still loading, and then begins with the stored text, which only a person changes', async () => {
  const stored = '[P]Физика[BR]и химия[/P][p][br][/p][p]Онлайн[/p]';
  const sandbox = createSandbox();
  byId(sandbox.world.teachers, 2).profile.information = stored;
  sandbox.next('/api/teacher/edit/info', { status: 500 });
  await openScreen(OverProfile, { as: BORIS, width: 390, sandbox });
  await button('Повторить попытку').click();
  const text = page.getByRole('textbox', { name: 'О репетиторе' });
  await expect
    .poll(() => [...text.element().children].map((line) => line.textContent))
    .toEqual(['Физика', 'и химия', '', 'Онлайн']);
  await text.click();
  await userEvent.keyboard('!');
  expect(closesUnasked()).toBe(false);
  await userEvent.keyboard('{Backspace}');
  expect(closesUnasked()).toBe(true);
  await button('Сохранить').click();
  await expect
    .poll(() => sandbox.requests('POST /api/teacher/edit'))
    .toMatchObject([{ body: { information: stored } }]);
});

it('follows a text that was changed elsewhere, until it is written here; then it asks', async () => {
  const sandbox = createSandbox();
  const stored = () => byId(sandbox.world.teachers, 2).profile;
  await openScreen(OverProfile, { as: BORIS, width: 390, sandbox });
  const text = page.getByRole('textbox', { name: 'О репетиторе' });
  await text.click();
  stored().information = '[p]Издалека[/p]';
  emit(AppEvents.FOREGROUND_STATE);
  await expect.element(text).toHaveTextContent(/^Издалека$/);
  await text.click();
  await userEvent.keyboard('{Control>}a{/Control}Отсюда');
  stored().information = '[p]Издалека, еще раз[/p]';
  await button('Сохранить').click();
  await button('Отмена').click();
  await expect.element(text).toHaveTextContent(/^Отсюда$/);
  expect(sandbox.requests('POST /api/teacher/edit')).toEqual([]);
  await button('Сохранить').click();
  await button('Заменить').click();
  await expect.poll(() => stored().information).toBe('[p]Отсюда[/p]');

  // The server's own way of writing the same.
  stored().information = '[p]Отсюда&nbsp;[/p]\r\n';
  await text.click();
  await userEvent.keyboard('{Control>}a{/Control}И дальше');
  await button('Сохранить').click();
  await expect.poll(() => stored().information).toBe('[p]И дальше[/p]');
});

it.each([
  ['leaves the text', () => button('Назад').click()],
  ['leaves the page', () => emit(AppEvents.BACKGROUND_STATE)],
])('saves what was to be saved though its writer %s before the answer', async (_how, leave) => {
  const { sandbox } = await openScreen(OverProfile, { as: BORIS, width: 390 });
  const stored = () => byId(sandbox.world.teachers, 2).profile.information;
  await page.getByRole('textbox', { name: 'О репетиторе' }).click();
  await userEvent.keyboard('{Control>}a{/Control}Отсюда');
  sandbox.hold('/api/teacher/edit/info');
  await button('Сохранить').click();
  await leave();
  await expect.poll(stored).toContain('Отсюда');
});

it('keeps nothing of a text that was emptied', async () => {
  const { sandbox } = await openScreen(OverProfile, { as: BORIS, width: 390 });
  await page.getByRole('textbox', { name: 'О репетиторе' }).click();
  await userEvent.keyboard('{Control>}a{/Control}{Delete}');
  await button('Сохранить').click();
  await expect.poll(() => byId(sandbox.world.teachers, 2).profile.information).toBe('');
});

it("takes of a word processor's text only the shape that it keeps", async () => {
  await openScreen(OverProfile, { as: BORIS, width: 390 });
  const text = page.getByRole('textbox', { name: 'О репетиторе' });
  await text.click();
  await userEvent.keyboard('{Control>}a{/Control}');
  const clipboardData = new DataTransfer();
  clipboardData.setData(
    'text/html',
    '<b style="font-weight:normal"><p style="text-align:center"><span style="color:red">Веду&nbsp;</span><span style="font-weight:700">физику</span>&nbsp;и химию</p><img src="x"></b><table><tr><td>Урок</td><td>1000&nbsp;₽</td></tr><tr><td>Час</td><td>900<span class="Apple-converted-space">&nbsp;</span>₽</td></tr></table>',
  );
  text.element().dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
  await expect
    .poll(() => text.element().innerHTML)
    .toBe('<p>Веду <b>физику</b> и химию</p><p>Урок 1000&nbsp;₽</p><p>Час 900 ₽</p>');
});

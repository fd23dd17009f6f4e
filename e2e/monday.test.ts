import { expect, it } from 'vitest';
import { dayjs } from '../src/app/dates';
import { NARROW, sandbox, startCabinet, WIDE } from './setup/cabinet';
import { BORIS, OLGA, signInByCode } from './setup/signIn';

const { open } = startCabinet();

it("goes through a teacher's Monday", { timeout: 180_000 }, async () => {
  sandbox.world.lessons = [];
  sandbox.world.events = [];
  const monday = dayjs().startOf('week').add(1, 'week');
  const page = await open('/', WIDE);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const press = (name: string | RegExp) => button(name).click();
  /** On the week that shows: the weeks beside it are drawn too. */
  const lessonAt = (hour: string) => button(new RegExp(`^Оля, .*${hour}`)).and(page.locator(':not([inert] *)'));
  const save = async () => {
    await press('Сохранить');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  /** The hour takes the focus once the page has come to rest. */
  const openHour = async (...keys: string[]) => {
    const hour = button(`Добавить занятие: ${monday.format('D MMMM')}, 9:00`);
    await expect
      .poll(async () => {
        await hour.focus();
        return hour.evaluate((element) => element === document.activeElement);
      })
      .toBe(true);
    for (const key of [...keys, 'Enter']) await page.keyboard.press(key);
  };
  const choosePupil = async (name: string) => {
    await press('выберите ученика');
    await page.getByRole('textbox', { name: 'Поиск' }).fill(name);
    await button(new RegExp(`^${name}`))
      .last()
      .click();
  };

  await signInByCode(page, BORIS);
  await page.getByText('Ученики', { exact: true }).click();
  await press('Добавить ученика');
  await press('Предмет');
  await page.getByRole('option').first().click();
  await page.getByRole('textbox', { name: 'Имя' }).fill('Оля');
  await page.getByRole('textbox', { name: 'Номер телефона' }).fill('9000000008');
  await press('Добавить');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await button(/^Оля/).waitFor();

  await page.getByText('Расписание', { exact: true }).click();
  await press('Следующая страница');
  await openHour();
  await choosePupil('Оля');
  await save();
  await lessonAt('9:00').click();
  await page.getByRole('textbox', { name: 'Домашнее задание' }).fill('Параграф 5');
  const dialog = page.waitForEvent('filechooser');
  await press('Добавить материалы');
  await (await dialog).setFiles([
    { name: 'задача.txt', mimeType: 'text/plain', buffer: Buffer.from('2 + 2') },
    { name: 'ответ.txt', mimeType: 'text/plain', buffer: Buffer.from('4') },
  ]);
  await press('Удалить: ответ.txt');
  await button('Удалить: ответ.txt').waitFor({ state: 'detached' });
  await save();

  await openHour('ArrowDown', 'ArrowDown');
  await choosePupil('Оля');
  await page.getByRole('checkbox', { name: 'Повторять еженедельно до' }).click();
  await save();
  await press('Следующая страница');
  await lessonAt('11:00').waitFor();
  await press('Предыдущая страница');

  await press('Добавить');
  await press('Добавить дело/событие');
  await page.getByRole('textbox', { name: 'Описание' }).fill('Врач');
  await press(/^Дата, /);
  await press(dayjs().format('LL'));
  await press('Готово');
  for (const [field, hour] of [
    ['Начало', '15'],
    ['Конец', '16'],
  ] as const) {
    await press(new RegExp(`^${field}, `));
    await page.getByRole('spinbutton', { name: 'Часы' }).pressSequentially(hour);
    await press('Готово');
  }
  await save();
  expect(sandbox.world.events).toMatchObject([{ description: 'Врач' }]);

  await page.getByText('Ученики', { exact: true }).click();
  await press(/^Оля/);
  await page.getByRole('heading', { name: 'Занятия' }).waitFor();
  await page.getByText('Параграф 5').first().waitFor();
  await page.goBack();

  await page.getByText('Расписание', { exact: true }).click();
  await press('Следующая страница');
  await lessonAt('11:00').click();
  await press('Удалить');
  await press('Это и следующие');
  await page.getByRole('dialog', { name: 'Редактировать занятие' }).waitFor({ state: 'detached' });
  await lessonAt('11:00').waitFor({ state: 'detached' });
  const [left, ...others] = sandbox.world.lessons;
  expect(others).toEqual([]);
  expect(left).toMatchObject({ hometask: 'Параграф 5', attachments: [{ name: 'задача.txt' }] });

  // The pupil finds out in her own cabinet.
  const pupil = await open('/', NARROW);
  const go = (tab: string) => pupil.getByText(tab, { exact: true }).click();
  await signInByCode(pupil, OLGA);
  await go('Занятия');
  await pupil.getByText('Нет занятий').waitFor();
  await go('Репетиторы');
  await pupil.getByText(/Вы занимаетесь с .*Борис/).waitFor();
  await pupil.getByRole('button', { name: 'Да', exact: true }).click();
  await pupil.getByText(/Вы занимаетесь с/).waitFor({ state: 'detached' });
  await go('Занятия');
  await pupil.getByText(/с Образцовым Борисом/).waitFor();
  await pupil.getByRole('button', { name: /домашнее задание/i }).click();
  await pupil.getByText('Параграф 5').waitFor();
});

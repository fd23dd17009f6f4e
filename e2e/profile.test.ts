import type { Page } from 'playwright';
import { expect, it } from 'vitest';
import { byId } from '../sandbox/find';
import { BUSY_ORDER } from '../sandbox/world/clientOrders';
import { sandbox, startCabinet } from './setup/cabinet';
import { DARIA, EGOR, profileStatusOn, signInAsBeginner, signInByCode } from './setup/signIn';

const { open } = startCabinet();

const choosePicture = async (page: Page, buffer: Buffer) => {
  await page.getByRole('button', { name: 'Выбрать фотографию' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Галерея' }).click();
  await (await chooser).setFiles({ name: 'picture.png', mimeType: 'image/png', buffer });
};

it('a beginner fills in his profile, and a client finds him', { timeout: 300_000 }, async () => {
  const page = await open();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  const choose = async (field: string, option: string) => {
    await press(field);
    await page.getByRole('option', { name: option, exact: true }).click();
  };
  /** A field's name goes on with what is chosen in it. */
  const openField = (field: string) => page.getByRole('button', { name: field }).last().click();
  /** What no list knows is taken as it was typed. */
  const type = async (field: string, text: string) => {
    await openField(field);
    const panel = page.getByRole('dialog', { name: field });
    await panel.getByRole('textbox').fill(text);
    await panel.getByRole('button', { name: text, exact: true }).click();
  };
  const write = (field: string, text: string) => page.getByRole('textbox', { name: field }).fill(text);

  await signInAsBeginner(page, EGOR);
  const picture = await (await open('/', { width: 1300, height: 1700 })).screenshot();
  await page.goto('/teacher/edit');
  await page.getByText('Анкета заполнена некорректно').waitFor();

  await press('Изменить фото');
  await choosePicture(page, picture);
  await press('Продолжить');
  await press('Продолжить');
  await page.getByText('Отлично!').waitFor();
  await press('Закрыть');

  await press('Редактировать');
  await write('О репетиторе', 'Перевожу и преподаю.');
  await press('Сохранить');

  await press('Частный преподаватель');
  await choose('Статус, Частный преподаватель', 'Студент');
  await choose('месяц', 'июнь');
  await choose('год', String(new Date().getFullYear() + 1));
  await press('Сохранить');

  await press('Добавить образование');
  await type('Город (в котором вы учились)', 'Приречный');
  await type('Учебное заведение', 'Школа ремёсел');
  await type('Специальность (как в дипломе)', 'Переводчик');
  await choose('Год окончания, год', '1999');
  await press('Добавить образование');

  await press('Добавить адрес');
  await page.getByRole('checkbox', { name: 'Принимаю учеников' }).click();
  await openField('Адрес (с номером дома)');
  await page.getByText('г. Москва, Сосновая ул., д. 1').click();
  await press('Добавить');
  await page.getByText('Берёзовая', { exact: true }).click();
  await press('Готово');
  await write('Берёзовая: минут пешком', '7');
  await press('Сохранить адрес');

  await press('Добавить предмет');
  await press('выберите предмет');
  await press('Китайский язык');
  for (const choice of ['общий курс', 'с нуля', 'ЕГЭ', '11 класс'])
    await page.getByRole('checkbox', { name: choice, exact: true }).click();
  await write('у себя', '1500');
  await write('онлайн', '1200');
  await press('Сохранить предмет');

  await press('Добавить диплом');
  await choosePicture(page, picture);
  await write('Описание документа', 'Диплом переводчика');
  await press('Загрузить документ');
  await page.getByText('Отлично!').waitFor();
  await press('Закрыть');

  await page.getByText('Анкета заполнена корректно и будет опубликована после проверки').waitFor();
  expect(await profileStatusOn(page).isVisible()).toBe(false);

  await press('Назад');
  await profileStatusOn(page).getByRole('button', { name: 'Закрыть' }).click();
  await page.goto('/teacher/myinfo');
  await profileStatusOn(page).getByRole('button', { name: 'Закрыть' }).click();
  await page.getByText('Перевожу и преподаю.').waitFor();
  sandbox.approve(EGOR);

  const { params } = byId(sandbox.world.orders, BUSY_ORDER);
  const chinese = sandbox.world.subjects.find(({ name }) => name === 'Китайский язык');
  Object.assign(params, { subjectId: chinese?.id });
  const client = await open();
  await signInByCode(client, DARIA);
  await client.getByText(`№ ${BUSY_ORDER}`).click();
  await client.getByText('Егор Ефимович').waitFor();
  expect(byId(sandbox.world.teachers, 6).profile.certificates).toMatchObject([{ name: 'Диплом переводчика' }]);
});

import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS, EGOR } from '../../../../sandbox/phones';
import { takePhoto } from '../../../../showroom/photo';
import { closesUnasked } from '../../../../tools/closesUnasked';
import { setMotion } from '../../../../tools/motion';
import { Screens } from '../../../app/navigation';
import { FilePicker } from '../../../platform/filePicker';
import EditTeacher from '.';

const button = (name: string) => page.getByRole('button', { name, exact: true });

const choosePhoto = async (size: { width: number; height: number }) => {
  const file = new File(['<svg/>'], 'я.jpg', { type: 'image/jpeg' });
  const photo = { name: file.name, mimeType: file.type, size: file.size, file, ...(await takePhoto(size)) };
  vi.spyOn(FilePicker, 'openImageOrVideoPicker').mockResolvedValueOnce([photo]);
  await button('Выбрать фотографию').click();
  await button('Галерея').click();
};

it('shows a beginner what is missing, which a new photo mends', async () => {
  const { navigate, sandbox } = await openScreen(EditTeacher, { as: EGOR, width: 390 });
  await expect.element(page.getByText('Анкета заполнена некорректно')).toBeVisible();
  await expect.element(page.getByText('Загрузите фотографию.')).toBeVisible();

  await button('Изменить фото').click();
  await choosePhoto({ width: 1040, height: 650 });
  await expect.element(page.getByText('Минимально допустимый размер изображения')).toBeVisible();
  await button('Ок').click();
  await choosePhoto({ width: 1300, height: 1700 });
  await button('Продолжить').click();
  await button('Продолжить').click();
  await expect.element(page.getByText('Отлично!')).toBeVisible();
  expect(sandbox.requests('/api/teacher/edit/photo')).toMatchObject([
    { body: { rect: expect.stringContaining('"originalWidth":1300'), square: expect.stringContaining('"rotate":0') } },
  ]);
  await button('Закрыть').last().click();
  await expect.poll(() => page.getByText('Загрузите фотографию.').elements()).toEqual([]);

  await button('Редактировать').click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.EditInformation);
});

it('a double press crops one version of a photo, not the next one unseen', async () => {
  await setMotion(true);
  const { sandbox } = await openScreen(EditTeacher, { as: BORIS });
  await button('Изменить фото').click();
  await choosePhoto({ width: 650, height: 1040 });
  await expect.element(button('Продолжить')).toBeEnabled();
  // Between two presses a busy machine may take longer than a person.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  await button('Продолжить').click();
  await expect.element(page.getByText('Круглая версия')).toBeVisible();
  await expect.element(button('Продолжить')).toBeEnabled();
  await button('Продолжить').click({ force: true });
  expect(page.getByText('Круглая версия').elements()).toHaveLength(1);
  vi.runOnlyPendingTimers();
  vi.useRealTimers();
  await button('Продолжить').click();
  await expect.poll(() => sandbox.requests('/api/teacher/edit/photo')).toHaveLength(1);
});

it('tells of failed loads and uploads, and tries again when asked', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/teacher/edit/info', { status: 500 });
  await openScreen(EditTeacher, { as: BORIS, sandbox });
  await expect.element(page.getByRole('alert')).toHaveTextContent('Не удалось загрузить анкету');
  await button('Повторить попытку').click();
  await button('Изменить фото').click();
  await choosePhoto({ width: 650, height: 1040 });
  await button('Продолжить').click();
  sandbox.next('/api/teacher/edit/photo', { status: 500 });
  await button('Продолжить').click();
  await expect.element(page.getByRole('alert')).toHaveTextContent('Не удалось загрузить изображение');
  await button('Повторить попытку').click();
  await expect.element(page.getByText('Отлично!')).toBeVisible();
});

it('keeps a change that the server refused, and the page open for it, without a verdict on the rest', async () => {
  const { sandbox } = await openScreen(EditTeacher, { as: BORIS });
  const verdict = page.getByText('Анкета заполнена');
  await expect.element(verdict).toBeVisible();
  expect(closesUnasked()).toBe(true);
  // Who closes the page is asked, and it is tried once more.
  const refusal = { refuse: { errorMessage: 'Слишком низкая стоимость' } };
  sandbox.next('POST /api/teacher/edit', refusal);
  sandbox.next('POST /api/teacher/edit', refusal);
  await page.getByRole('switch', { name: 'занимаюсь онлайн' }).click();
  await expect.element(page.getByRole('alert')).toHaveTextContent('Слишком низкая стоимость');
  expect(verdict.elements()).toEqual([]);
  expect(closesUnasked()).toBe(false);
  await expect.poll(() => sandbox.requests('POST /api/teacher/edit')).toHaveLength(2);
  await button('Повторить попытку').click();
  await expect.element(verdict).toBeVisible();
  expect(closesUnasked()).toBe(true);
});

it('leaves what is open alone when a save has failed', async () => {
  const { sandbox } = await openScreen(EditTeacher, { as: BORIS });
  const reply = sandbox.hold('POST /api/teacher/edit', { status: 500 });
  await page.getByRole('switch', { name: 'занимаюсь онлайн' }).click();
  await button('Добавить образование').click();
  await page.getByRole('button', { name: 'Город (в котором вы учились)' }).click();
  const city = page.getByRole('dialog', { name: 'Город' }).getByRole('textbox');
  await city.fill('Прире');
  reply();
  await expect.element(page.getByText('Последние изменения не сохранены')).toBeInTheDocument();
  await expect.element(city).toHaveFocus();
  expect(city.element()).toHaveValue('Прире');
});

it('takes a document with its description, which can be changed at once', async () => {
  const { sandbox } = await openScreen(EditTeacher, { as: EGOR });
  const description = page.getByRole('textbox', { name: 'Описание документа' });
  await button('Добавить диплом').click();
  await choosePhoto({ width: 1600, height: 1000 });
  await button('Загрузить документ').click();
  await expect.element(page.getByText('Необходимо указать описание документа')).toBeVisible();
  await description.fill('Диплом физика');
  const reread = sandbox.hold('/api/teacher/edit/info');
  await button('Загрузить документ').click();
  await expect.element(page.getByText('Отлично!')).toBeVisible();
  await button('Закрыть').last().click();

  await button('Редактировать: Диплом физика').click();
  await description.fill('Диплом химика');
  reread();
  await button('Сохранить').click();
  await expect.element(button('Редактировать: Диплом химика')).toHaveFocus();
  await button('Редактировать: Диплом химика').click();
  await button('Удалить').click();
  await button('Удалить').last().click();
  await expect.poll(() => page.getByText('Диплом химика').elements()).toEqual([]);

  expect(sandbox.requests('/api/teacher/edit/certificate')).toMatchObject([
    { body: { name: 'Диплом физика', rect: expect.stringContaining('"width":1600,"height":1000') } },
  ]);
  await expect
    .poll(() => sandbox.requests('/api/teacher/edit'))
    .toMatchObject([
      { body: { certificates: [{ name: 'Диплом химика', imageUrl: expect.stringMatching(/.+/) }] } },
      { body: { certificates: [] } },
    ]);
});

import type { FileChooser, Page } from 'playwright';
import { expect, it } from 'vitest';
import { byId } from '../sandbox/find';
import { longVideo } from '../sandbox/site/longVideo';
import { sandbox, startCabinet } from './setup/cabinet';
import { askForCode, EGOR, enterCode, profileStatusOn } from './setup/signIn';

const { open } = startCabinet();

type Files = Parameters<FileChooser['setFiles']>[0];

const choose = async (page: Page, buttonName: string, files: Files) => {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: buttonName }).click();
  await (await chooser).setFiles(files);
};

it('a beginner proves who he is, and presents himself in a video', { timeout: 300_000 }, async () => {
  const page = await open();
  const item = (name: string) => page.getByRole('button', { name: new RegExp(`^Верификация ${name}`) });
  const openTab = async (name: string) => {
    await page.getByRole('button', { name: 'Меню' }).click();
    await page.getByRole('button', { name, exact: true }).click();
  };

  await askForCode(page, EGOR);
  await enterCode(page, '1234');
  await profileStatusOn(page).getByRole('button', { name: 'Верификация' }).click();
  await page.waitForURL('**/teacher/verification');
  expect(await item('образования').isDisabled()).toBe(true);
  await item('личности').click();
  await page.waitForURL('**/teacher/verification/person');
  await choose(page, 'Загрузить документ', 'docs/cabinet.png');
  sandbox.next('/api/teacher/verify/document', { status: 500 });
  await page.getByRole('button', { name: 'Отправить на проверку' }).click();
  await page.getByRole('button', { name: 'Повторить попытку' }).click();
  await page.getByRole('alert').getByRole('button', { name: 'Закрыть' }).click();
  await page.waitForURL('**/teacher/verification');
  await item('личности').getByText('запрос обрабатывается').waitFor();

  sandbox.approve(EGOR);
  await openTab('Видеопрезентация');
  const buffer = Buffer.from(longVideo, 'base64');
  await choose(page, 'Выбрать и загрузить видео', { name: 'about.mp4', mimeType: 'video/mp4', buffer });
  await page.getByText('Ваша видеопрезентация загружена').waitFor();
  expect(byId(sandbox.world.teachers, 6).video).not.toBe('');

  await openTab('Верификация');
  await item('личности').getByText('верифицировано').waitFor();
  expect(await item('образования').isDisabled()).toBe(false);
});

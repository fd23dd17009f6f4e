import type { Page } from 'playwright';
import { expect, it } from 'vitest';
import { byId } from '../sandbox/find';
import { VERA } from '../sandbox/phones';
import { BUSY_ORDER } from '../sandbox/world/clientOrders';
import { toMoment } from '../sandbox/world/sample';
import { sandbox, startCabinet, WIDE } from './setup/cabinet';
import { ordersOn } from './setup/orders';
import { DARIA, signInByCode } from './setup/signIn';

const { open } = startCabinet();

const NAME = 'Вера Викторовна';

const press = (page: Page, name: string) => page.getByRole('button', { name }).first().click();
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
const order = (page: Page, id: number) => ordersOn(page).filter({ hasText: `№ ${id}` });

/** The button on one teacher's card. */
const buttonOf = (page: Page, teacher: string, name: string) => {
  const button = page.getByRole('button', { name });
  return page.locator('div', { hasText: teacher, has: button }).last().getByRole('button', { name });
};

it('a client and a teacher find each other', { timeout: 300_000 }, async () => {
  const { world } = sandbox;
  // Both stand first in every list.
  const wanted = Object.assign(byId(world.orders, BUSY_ORDER), { date: toMoment(world.clock.now()) });
  const other = { ...structuredClone(wanted), id: 540_100 };
  world.orders.push(other);

  const client = await open();
  const teacher = await open('/', WIDE);
  await signInByCode(client, DARIA);
  await client.clock.install();
  await signInByCode(teacher, VERA);
  /** The two orders as the teacher's feed has them now. */
  const feed = async () => {
    await teacher.goto('/teacher/neworders');
    await ordersOn(teacher).first().waitFor();
    const texts = await ordersOn(teacher).allTextContents();
    return [wanted, other].map(({ id }) => {
      const text = texts.find((one) => one.includes(`№ ${id}`));
      return text && (text.includes('ВАС ВЫБРАЛ УЧЕНИК') ? 'chosen' : 'there');
    });
  };
  expect(await feed()).toEqual(['there', 'there']);

  // The client chooses the teacher for two orders, rejects her for one, and closes the other for a while.
  await order(client, other.id).click();
  await buttonOf(client, NAME, 'Выбрать').click();
  await buttonOf(client, NAME, 'Ждем ответ').waitFor();
  await press(client, 'Назад');
  await order(client, wanted.id).click();
  await buttonOf(client, NAME, 'Выбрать').click();
  await buttonOf(client, NAME, 'Ждем ответ').waitFor();
  expect(await feed()).toEqual(['chosen', 'chosen']);

  await openTab(client, 'Отклики и приглашения');
  const responses = client.getByRole('switch', { name: 'Получать отклики' });
  await responses.click();
  await client.getByRole('switch', { name: 'Получать отклики', checked: false }).waitFor();
  await press(client, 'Назад');
  await order(client, wanted.id).filter({ hasText: 'ЗАЯВКА ЗАКРЫТА ДЛЯ ОТКЛИКОВ' }).waitFor();
  await order(client, other.id).click();
  await openTab(client, 'Отклики и приглашения');
  await buttonOf(client, NAME, 'Удалить репетитора').click();
  await client.getByRole('button', { name: 'Удалить', exact: true }).click();
  await client.getByText('У вас еще нет откликов и приглашений').waitFor();
  expect(await feed()).toEqual([undefined, undefined]);

  await press(client, 'Назад');
  await order(client, wanted.id).click();
  await openTab(client, 'Отклики и приглашения');
  await responses.click();
  await client.getByRole('switch', { name: 'Получать отклики', checked: true }).waitFor();
  expect(await feed()).toEqual(['chosen', undefined]);

  // The teacher's response comes in while the client reads about her.
  await openTab(client, 'Репетиторы');
  await buttonOf(client, NAME, 'Показать полную анкету').click();
  await client.getByRole('heading', { name: 'Анкета репетитора' }).waitFor();
  sandbox.setClock(world.clock.now().add(2, 'minute'));
  await order(teacher, wanted.id).click();
  await press(teacher, 'Отправить запрос');
  await teacher.getByText('Отлично!').waitFor();
  // A minute passes. Then time stands still, as the toast stays for a moment only.
  await client.clock.pauseAt((await client.evaluate(() => Date.now())) + 61_000);
  await client.getByText('У вас новый отклик').click();
  await client.clock.resume();
  await client.getByRole('heading', { name: 'Анкета репетитора' }).waitFor({ state: 'detached' });
  await buttonOf(client, NAME, 'Обменяться контактами').click();
  await client.getByRole('link', { name: VERA }).waitFor();

  await teacher.goto('/teacher/requests');
  await order(teacher, wanted.id).filter({ hasText: 'запрос принят' }).waitFor();
  await openTab(teacher, 'Ваши заявки');
  await order(teacher, wanted.id).click();
  await teacher.getByRole('link', { name: DARIA }).waitFor();

  // Lessons have begun with other teachers.
  const openSection = (name: string) => client.getByRole('navigation').getByText(name, { exact: true }).click();
  await press(client, 'Назад');
  await openSection('Репетиторы');
  const invitation = client.getByText('Вы занимаетесь с Эталоновым Богданом Сергеевичем?');
  await invitation.waitFor();
  await press(client, 'Да');
  await invitation.waitFor({ state: 'detached' });

  await press(client, 'Оставить отзыв');
  const grades = client.getByRole('radiogroup');
  await grades.first().waitFor();
  for (const grade of await grades.all()) await grade.getByRole('radio', { name: 'Оценка 5' }).click();
  await client.getByRole('textbox', { name: 'Ваш отзыв' }).fill('Сын сдал ЕГЭ на 90 баллов. Рекомендую.');
  await press(client, 'Отправить отзыв');
  await client.getByText('Спасибо!').waitFor();
  await client.getByRole('alert').getByRole('button', { name: 'Назад' }).click();

  await press(client, 'Образцов Борис Борисович');
  await press(client, 'Пожаловаться на отзыв');
  await client.getByRole('textbox', { name: 'Причина жалобы' }).fill('Это реклама');
  await press(client, 'Отправить');
  await client.getByText('Ваша жалоба принята').waitFor();
  await client.getByRole('alert').getByRole('button', { name: 'Назад' }).click();
  await press(client, 'Назад');

  await openSection('Занятия');
  await press(client, 'домашнее задание');
  await client.getByRole('dialog').getByRole('button', { name: 'Закрыть' }).last().click();
  await client.getByText('домашнее задание').first().hover();
  const searches = () => sandbox.requests('/api/client/searchLessons').length;
  for (const way of [-3000, 12_000]) {
    const before = searches();
    const turnAndCount = async () => {
      await client.mouse.wheel(0, way);
      return searches();
    };
    // What comes in above while the wheel turns can stop it.
    await expect.poll(turnAndCount, { timeout: 10_000, interval: 500 }).toBeGreaterThan(before);
  }
});

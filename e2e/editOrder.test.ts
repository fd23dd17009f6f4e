import { expect, it } from 'vitest';
import { VERA } from '../sandbox/phones';
import { BUSY_ORDER } from '../sandbox/world/clientOrders';
import { startCabinet, WIDE } from './setup/cabinet';
import { DARIA, signInByCode } from './setup/signIn';

const { open } = startCabinet();

it('a client changes his order by its address, and teachers read it at once', async () => {
  const client = await open();
  await signInByCode(client, DARIA);
  const address = `/client/editorder/${BUSY_ORDER}/Comments`;
  await client.goto(address);
  const comments = client.getByRole('textbox');
  await comments.fill('Нужен терпеливый репетитор');
  await client.getByRole('button', { name: 'Сохранить' }).click();
  await client.getByRole('tab', { name: 'Репетиторы', selected: true }).waitFor();
  expect(new URL(client.url()).pathname).toBe(`/client/order/${BUSY_ORDER}/catalog`);

  const teacher = await open('/', WIDE);
  await signInByCode(teacher, VERA);
  await teacher.goto(`/teacher/neworders/${BUSY_ORDER}`);
  await teacher.getByText('Нужен терпеливый репетитор').waitFor();

  // What was typed and not saved is forgotten with the editor.
  await client.goBack();
  await comments.fill('Передумала');
  await client.goForward();
  await client.getByRole('tab', { name: 'Репетиторы', selected: true }).waitFor();
  await client.goBack();
  await expect.poll(() => comments.inputValue()).toBe('Нужен терпеливый репетитор');
  await client.goForward();
  await client.getByRole('tab', { name: 'Репетиторы', selected: true }).waitFor();
});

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

  // The editor is done with: the way back leads past it.
  await client.goBack();
  await client.getByRole('heading', { name: 'Заявки' }).waitFor();
  await client.goForward();
  await client.getByRole('tab', { name: 'Репетиторы', selected: true }).waitFor();
});

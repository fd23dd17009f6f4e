import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createSandbox, type Sandbox } from '../../../sandbox';
import { connect } from '../../../sandbox/connect';
import { LoginWithPhone } from '.';

let sandbox: Sandbox;
const onPhoneConfirmed = vi.fn();

const phone = page.getByRole('textbox', { name: 'Номер телефона' });
const code = page.getByRole('textbox', { name: 'Код подтверждения' });
const notice = page.getByRole('alert');
const press = (name: string) => page.getByRole('button', { name }).click();

const codeRequests = () => sandbox.requests('/api/confirm/phone/sendShortCode').map(({ query }) => query);

beforeEach(() => {
  sandbox = createSandbox();
  connect(sandbox);
  onPhoneConfirmed.mockClear();
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
});

afterEach(() => vi.useRealTimers());

it('tells of a missing number and consent together, and asks for no code before both are there', async () => {
  await render(<LoginWithPhone onPhoneConfirmed={onPhoneConfirmed} />);
  await press('Получить код в SMS');
  await expect.element(notice).toHaveTextContent(/^Номер телефона указан некорректно\.\s+Необходимо ваше согласие/);
  await phone.fill('9000000002');
  await press('Получить код в SMS');
  await expect.element(notice).toHaveTextContent(/^Необходимо ваше согласие/);
  expect(codeRequests()).toEqual([]);

  await page.getByRole('checkbox').click();
  await phone.click();
  await userEvent.keyboard('{Enter}');
  await expect.element(code).toHaveFocus();
  expect(codeRequests()).toHaveLength(1);
});

it.each([
  [21, /вы робот/],
  [22, /вы робот/],
  [23, /вы робот/],
  [33, /./],
  [35, /Попробуйте получить код по звонку/],
])('tells why no code is sent: refusal %i', async (ending, text) => {
  await render(<LoginWithPhone onPhoneConfirmed={onPhoneConfirmed} askForAgreement={false} />);
  await phone.fill(`90000000${ending}`);
  await press('Получить код в SMS');
  await expect.element(notice).toHaveTextContent(text);
  await expect.element(phone).toHaveValue(`900 000 00 ${ending}`);
  await expect.element(phone).toHaveFocus();
  await press('Получить код по звонку');
  await vi.waitFor(() => expect(codeRequests().at(-1)).toContain('type=2'));
});

it('counts down to the next code, and empties the boxes after a wrong one', async () => {
  await render(<LoginWithPhone onPhoneConfirmed={onPhoneConfirmed} askForAgreement={false} />);
  await phone.fill('9000000002');
  await press('Получить код в SMS');
  await expect.element(page.getByText(/изменить номер можно через\s60\sсек/)).toBeVisible();
  await expect.element(page.getByRole('button')).not.toBeInTheDocument();

  // The phone sleeps.
  vi.setSystemTime(Date.now() + 58_000);
  vi.advanceTimersByTime(1000);
  await expect.element(page.getByText(/через\s1\sсек/)).toBeVisible();
  await userEvent.keyboard('9999');
  await expect.element(notice).toHaveTextContent('Неверный код');
  await expect.element(code).toHaveFocus();
  await expect.element(code).toHaveValue('');

  vi.advanceTimersByTime(1000);
  await expect.element(page.getByText(/сек\./)).not.toBeInTheDocument();
  await press('Получить код в SMS');
  await expect.element(page.getByText(/через\s60\sсек/)).toBeVisible();
  vi.advanceTimersByTime(60_000);
  await press('Изменить номер');
  await expect.element(phone).toHaveValue('900 000 00 02');

  await press('Получить код в SMS');
  await expect.element(code).toHaveFocus();
  await userEvent.keyboard('1234');
  await vi.waitFor(() =>
    expect(onPhoneConfirmed).toHaveBeenCalledExactlyOnceWith(
      expect.objectContaining({ phoneNumber: '+79000000002', confirmationCode: '1234' }),
      expect.objectContaining({ userLoggedIn: true }),
    ),
  );
});

it('keeps the focus in a field while the server answers, or iPhones would close the keyboard', async () => {
  await render(<LoginWithPhone onPhoneConfirmed={onPhoneConfirmed} askForAgreement={false} />);
  await press('Получить код в SMS');
  await expect.element(notice).toBeVisible();
  const holder = page.getByRole('textbox', { name: 'Загрузка' });
  expect(holder.query()).toBeNull();

  await phone.fill('9000000002');
  sandbox.next('/api/confirm/phone/sendShortCode', { delay: 500 });
  await press('Получить код в SMS');
  await expect.element(holder).toHaveFocus();
  await expect.element(code).toHaveFocus();
  sandbox.next('/api/verifyAndAuth', { delay: 500 });
  await userEvent.keyboard('9999');
  await expect.element(holder).toHaveFocus();
  await expect.element(code).toHaveFocus();
});

it('says so when the server fails, and lets try again', async () => {
  await render(
    <LoginWithPhone
      onPhoneConfirmed={onPhoneConfirmed}
      initialPhone="+79000000002"
      sendCodeImmediately
      canChangeNumber={false}
      askForAgreement={false}
    />,
  );
  await expect.element(page.getByText(/Повторно запросить код можно через/)).toBeVisible();
  sandbox.next('/api/verifyAndAuth', { status: 500 });
  await userEvent.keyboard('1234');
  await expect.element(notice).toHaveTextContent(/^Что-то пошло не так/);
  await userEvent.keyboard('1234');
  await vi.waitFor(() => expect(onPhoneConfirmed).toHaveBeenCalledOnce());
});

import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { openScreen } from '../../../../sandbox/openScreen';
import { VERA } from '../../../../sandbox/phones';
import AddBankCard from '.';

type Options = {
  type: string;
  account_id: string;
  success_callback: (card: object) => void;
  error_callback: () => void;
};

const drawForm = vi.fn<(options: Options) => void>();

/** The provider's script is never asked for: the test says when it came. */
const open = async () => {
  const append = vi.spyOn(document.head, 'append').mockImplementation(() => {});
  const screen = await openScreen(AddBankCard, { as: VERA, width: 390 });
  await vi.waitFor(() => expect(append).toHaveBeenCalled());
  const script = append.mock.calls.flat().find((node) => node instanceof HTMLScriptElement);
  append.mockRestore();
  if (!script) throw new Error('No script was added');
  return { ...screen, script };
};

beforeEach(() => {
  drawForm.mockClear();
  vi.stubGlobal(
    'PayoutsData',
    class {
      constructor(options: Options) {
        drawForm(options);
      }
      async render(id: string) {
        document.getElementById(id)?.append(document.createElement('form'));
      }
    },
  );
});

it("saves the card from the provider's form, and leaves", async () => {
  const { script, sandbox, goBack } = await open();
  script.dispatchEvent(new Event('load'));
  await vi.waitFor(() => expect(drawForm).toHaveBeenCalledOnce());
  const [options] = drawForm.mock.calls[0] ?? [];
  expect(options).toMatchObject({ type: 'payout', account_id: expect.stringMatching(/./) });
  options?.success_callback({ synonim: 'a', panmask: '2200**34', type: 'Mir' });
  await expect.element(page.getByText('Карта успешно добавлена')).toBeVisible();
  const body = { alias: 'a', mask: '2200**34', paymentSystem: 'Mir' };
  expect(sandbox.requests('POST /api/teacher/cards')).toMatchObject([{ body }]);
  await page.getByRole('button', { name: 'Закрыть' }).click();
  expect(goBack).toHaveBeenCalledOnce();
});

it.each([
  ['could not be had', 'error'],
  ['brought no form', 'load'],
])('tells when the script %s', async (_what, event) => {
  vi.stubGlobal('PayoutsData', undefined);
  const { script } = await open();
  script.dispatchEvent(new Event(event));
  await expect.element(page.getByText(/^При добавлении карты произошла ошибка\./)).toBeVisible();
});

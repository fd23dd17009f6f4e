/*
 * Checks single inputs of the order editor in a browser, opened by field name without going
 * through an address. Each test prepares a sandbox order, opens the editor on one field and looks
 * at what the lists and buttons do; nothing is saved here. The cases are lists that fail and are
 * loaded again, places that are switched on and off, and an institution that the search doesn't
 * know.
 */
import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createSandbox } from '../../../../../sandbox';
import { openScreen } from '../../../../../sandbox/openScreen';
import { DARIA } from '../../../../../sandbox/phones';
import type { OrderParams } from '../../../../api';
import { LessonPlace } from '../../../../enums';
import ClientOrderEditor from '..';

/** In Moscow, in maths, for a student. */
const ORDER = 540_006;

type Opening = { order?: Partial<OrderParams>; sandbox?: ReturnType<typeof createSandbox> };

const open = async (initialField: string, { order, sandbox = createSandbox() }: Opening = {}) => {
  const stored = sandbox.world.orders.find(({ id }) => id === ORDER);
  // Changes the order in the sandbox before the screen opens, since the editor reads it on
  // opening. The merge is shallow: a given param replaces the old one whole.
  Object.assign(stored?.params ?? {}, order);
  const params = { orderId: String(ORDER), initialField };
  await openScreen(ClientOrderEditor, { as: DARIA, width: 390, params, sandbox });
};

const button = (name: string) => page.getByRole('button', { name, exact: true });

// Each row gives the field, the request behind its list and an item that must appear once the
// request succeeds.
it.each([
  ['Area', '/api/areas', 'Казань и Республика Татарстан'],
  ['District', '/api/districts/short', 'Берёзовая'],
  ['PupilAddress', '/api/suggestions/address', 'г. Москва, Грушевая ул.'],
  ['EducationalInstitution', '/api/institutions/search', 'Москва: технический университет № 1'],
  ['SubjectAddition', '/api/subjects/additions', 'ЕГЭ'],
])('%s: a list that failed is loaded again', async (field, url, item) => {
  const sandbox = createSandbox();
  // Fails for as long as it is set, so a repeated request can't bring the list before the button
  // is pressed.
  sandbox.always(url, { status: 500 });
  await open(field, { sandbox });
  await expect.element(page.getByRole('alert')).toBeVisible();
  // Replaces the failure with the usual answer; only then can the retry succeed.
  sandbox.always(url, {});
  await button('Повторить попытку').click();
  await expect.element(button(item)).toBeVisible();
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument();
});

it('lessons at home or at the teacher need a district; each press turns one place on or off, the last all on', async () => {
  await open('LessonPlaceDistrict', { order: { lessonPlace: LessonPlace.REMOTE } });
  // Reads the pressed state of the three places at the moment of the call, in this fixed sequence,
  // so the arrays below can be compared whole.
  const chosen = () =>
    ['на дому', 'онлайн', 'у учителя'].filter(
      (place) => button(place).element().getAttribute('aria-pressed') === 'true',
    );
  const search = page.getByRole('textbox');
  await expect.element(button('онлайн')).toBeVisible();
  // With online lessons alone there is no district to ask for, so no search is drawn.
  expect(search.elements()).toEqual([]);
  await button('на дому').click();
  await expect.element(search).toBeVisible();
  expect(chosen()).toEqual(['на дому', 'онлайн']);
  await button('неважно').click();
  // Polled, as no new element shows that the last press has taken effect.
  await expect.poll(chosen).toEqual(['на дому', 'онлайн', 'у учителя']);
  await button('у учителя').click();
  await button('на дому').click();
  // The search goes only after both places are off: either one alone still needs a district.
  await expect.element(search).not.toBeInTheDocument();
  expect(chosen()).toEqual(['онлайн']);
});

it('an institution that is not found is taken as it was typed', async () => {
  await open('EducationalInstitution');
  const search = page.getByRole('textbox');
  await search.fill('Лицей «Ёлочка»');
  await button('Лицей «Ёлочка»').click();
  await expect.element(button('Лицей «Ёлочка»')).toHaveAttribute('aria-pressed', 'true');
  // Nothing typed is no answer.
  await userEvent.clear(search);
  // An emptied search must not offer its empty text as a button to choose.
  expect(button('').elements()).toEqual([]);
});

/*
 * Drives the lookup fields in a browser against a sandbox server. Each test renders one field,
 * opens it by its button and goes on in the dialog that appears. The spies and the sandbox are
 * shared, and are made fresh before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createSandbox, type Sandbox } from '../../../sandbox';
import { connectAs } from '../../../sandbox/connectAs';
import { ANNA } from '../../../sandbox/phones';
import { getSubjectsGroupsFull } from '../../api';
import { bindAlerts } from '../../app/notices';
import { AddressSelect, AreaSelect, LocalitySelectAutocomplete, SubjectSelect } from '.';

let sandbox: Sandbox;
const onSelect = vi.fn();
const onCreate = vi.fn();
/**
 * A locator is resolved anew at each use, so it can be made before any dialog is open.
 */
const panel = page.getByRole('dialog');

// Without the clearing, calls from an earlier test would spoil the exact call counts below.
beforeEach(async () => {
  vi.clearAllMocks();
  sandbox = createSandbox();
  connectAs(sandbox, ANNA);
  bindAlerts(() => {});
  await page.viewport(1000, 800);
});

// An error status and a refusal must look the same to the user: the loader throws both when the
// result is not ok and when its body is no array.
test.each([
  ['failed', { status: 500 }],
  ['was refused', { refuse: {} }],
])('an open list tells that its load %s, and loads again', async (_what, effect) => {
  // Must be set before the list opens, and be spent on that first load: the retry goes to the same
  // path and is expected to bring the groups.
  sandbox.next('/api/subjects/full/groups', effect);
  await render(<SubjectSelect onSelect={onSelect} getSubjectsGroupsRemoteApi={getSubjectsGroupsFull} />);
  await page.getByRole('button', { name: 'выберите предмет' }).click();
  await expect.element(panel.getByText('Не удалось загрузить список')).toBeVisible();
  await panel.getByRole('button', { name: 'Повторить попытку' }).click();
  await expect.element(panel.getByRole('heading').first()).toBeVisible();
  await panel.getByRole('textbox', { name: 'Поиск' }).fill('математика');
  await panel.getByRole('button', { name: 'Математика', exact: true }).click();
  expect(onSelect).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ name: 'Математика' }));
});

test('a region given by its id shows once the list has come, with its second line', async () => {
  await render(<AreaSelect selected={4} onSelect={onSelect} />);
  // Nothing is loaded yet, so the id 4 matches no record and the button still bears the
  // placeholder in its name. The click starts the load.
  await page.getByRole('button', { name: 'Регион, выберите регион' }).click();
  await panel.getByRole('button', { name: 'Казань' }).click();
  // The space after 'Казань' is the one that the city's line carries at its end; without it the
  // two lines would read as one run of letters.
  await expect
    .element(page.getByRole('button', { name: /^Регион/ }))
    .toHaveTextContent('Казань и Республика Татарстан');
});

test('an address without a house is refused, and its text stays to be completed', async () => {
  // Takes whichever address of area 1 has no house, so the test does not hang on one record of the
  // sandbox.
  const incomplete = sandbox.world.addresses.find(({ areaId, details }) => areaId === 1 && !details.house);
  const value = incomplete?.value ?? '';
  await render(<AddressSelect label="Адрес" areaId={1} value={value} onSelect={onSelect} />);
  await page.getByRole('button', { name: /^Адрес/ }).click();
  await panel.getByRole('button', { name: value, exact: true }).click();
  await expect.element(panel.getByText('Указание номера дома в адресе обязательно')).toBeVisible();
  await expect.element(panel.getByRole('textbox')).toHaveValue(value);
  expect(onSelect).not.toHaveBeenCalled();
});

test('a city that is not found can be kept as typed', async () => {
  await render(<LocalitySelectAutocomplete label="Город" onSelect={onSelect} onCreate={onCreate} />);
  await page.getByRole('button', { name: /^Город/ }).click();
  await panel.getByRole('textbox').fill('Нетакойгород');
  // The list offers the typed text itself, since no city matches and onCreate is given. Picking it
  // passes on the bare text, not a record.
  await panel.getByRole('button', { name: 'Нетакойгород' }).click();
  expect(onCreate).toHaveBeenCalledExactlyOnceWith('Нетакойгород');
});

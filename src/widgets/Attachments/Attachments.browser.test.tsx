/*
 * Presses attachment rows in a real browser, with `fetch` led into a sandbox server and with
 * alerts and saved files caught by mocks. Each test begins with cleared mocks and a new sandbox
 * connected as `ANNA`. Downloads and removals end some time after the press, so their effects are
 * polled for.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createSandbox } from '../../../sandbox';
import { connectAs } from '../../../sandbox/connectAs';
import { ANNA } from '../../../sandbox/phones';
import { bindAlerts } from '../../app/notices';
import { AttachmentItem } from '.';

const showAlert = vi.fn();
const saved = vi.fn();

const task = { id: 1, name: 'Задание #2.svg', url: '/sandbox/files/homework.svg', mimeType: 'image/svg+xml' };

beforeEach(() => {
  vi.clearAllMocks();
  const sandbox = createSandbox();
  connectAs(sandbox, ANNA);
  // `Request` takes the same arguments as `fetch`, so the sandbox gets one kind of input whatever
  // the caller passed.
  vi.spyOn(globalThis, 'fetch').mockImplementation((input, init) => sandbox.fetch(new Request(input, init)));
  bindAlerts(showAlert);
  // A plain function, not an arrow, since `this` has to be the pressed link. Replacing `click`
  // also keeps the browser from really saving a file.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved(this.download, this.href);
  });
});

test('a protected picture shows, and is saved under its own name as a file that runs nothing', async () => {
  await render(<AttachmentItem attachment={task} />);
  await expect.poll(() => document.querySelector('img')?.src).toMatch(/^blob:/);
  await page.getByRole('button', { name: task.name }).click();
  await expect.poll(() => saved.mock.calls).toEqual([[task.name, expect.stringMatching(/^blob:/)]]);
});

test.each([
  ['is missing', { ...task, url: '/sandbox/files/nothing.pdf' }],
  ['has an address that runs a script', { ...task, url: 'javascript:/alert(1)' }],
])('tells of a file that %s, and can be pressed again', async (_what, attachment) => {
  await render(<AttachmentItem attachment={attachment} />);
  const row = page.getByRole('button', { name: task.name });
  await row.click();
  await expect.poll(() => showAlert.mock.calls).toMatchObject([[{ message: 'Произошла ошибка загрузки файла' }]]);
  // The missing file makes the row busy until `onFinish`; the script address is turned down before
  // `onStart`, so there the row was never busy.
  await expect.element(row).not.toHaveAttribute('aria-busy');
  expect(saved).not.toHaveBeenCalled();
});

test('a row that could not be deleted comes back', async () => {
  // Succeeds without unlisting the row, which therefore has to come back by itself for the second
  // press to reach `onDelete`.
  const onDelete = vi.fn().mockResolvedValue(undefined);
  await render(<AttachmentItem attachment={task} onDelete={onDelete} />);
  const button = page.getByRole('button', { name: `Удалить: ${task.name}` });
  await button.click();
  await expect.poll(() => onDelete.mock.calls).toHaveLength(1);
  await button.click();
  await expect.poll(() => onDelete.mock.calls).toHaveLength(2);
});

/**
 * A parent that does unlist: deleting one name leaves the other row in place.
 */
const Picked = () => {
  const [names, setNames] = useState(['а.txt', 'б.txt']);
  return names.map((name) => (
    <AttachmentItem
      key={name}
      file={{ name, mimeType: 'text/plain', imagePreview: '' }}
      onDelete={() => setNames(names.filter((other) => other !== name))}
    />
  ));
};

test('a picked file cannot be pressed, and goes when deleted', async () => {
  await render(<Picked />);
  // Without `exact` the delete button would match too, as its label contains the name.
  await expect.element(page.getByRole('button', { name: 'а.txt', exact: true })).not.toBeInTheDocument();
  await page.getByRole('button', { name: 'Удалить: а.txt' }).click();
  await expect.element(page.getByText('а.txt')).not.toBeInTheDocument();
  await expect.element(page.getByText('б.txt')).toBeVisible();
});

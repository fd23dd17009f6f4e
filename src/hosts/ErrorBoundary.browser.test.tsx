/*
 * Covers both ways a failure reaches the boundary: events the app logs, handled by a subscription
 * made on mounting, and errors thrown while drawing, caught by React. Reporting is mocked and the
 * console is silenced, so both can be inspected.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AbortRequestError } from '../api/request';
import { AppEvents, emit } from '../app/events';
import { reportError } from '../platform/analytics';
import { ErrorBoundary } from './ErrorBoundary';

vi.mock('../platform/analytics');

const Broken = () => {
  throw new Error('broken');
};

beforeEach(() => {
  // The mocks outlive a test, and the exact call counts below need a fresh start.
  vi.clearAllMocks();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

it('reports what the app logs, but no superseded request', async () => {
  await render(<ErrorBoundary>{null}</ErrorBoundary>);
  // A superseded request goes to `console.log` alone.
  emit(AppEvents.LOG_ERROR, new AbortRequestError('/api/orders'));
  expect(reportError).not.toHaveBeenCalled();
  expect(console.error).not.toHaveBeenCalled();

  const error = new Error('no list');
  emit(AppEvents.LOG_ERROR, error);
  expect(reportError).toHaveBeenCalledExactlyOnceWith(error);
  expect(console.error).toHaveBeenCalledExactlyOnceWith('Закралась ошибка!', error);
});

it('reports a request without a reply, showing no secret', async () => {
  await render(<ErrorBoundary>{null}</ErrorBoundary>);
  // A plain object with a `status` is reported as a message built from that status, so its other
  // fields stay out of the report.
  emit(AppEvents.LOG_ERROR, { ok: false, status: 0, token: 'secret' });
  expect(reportError).toHaveBeenCalledWith({ message: 'Запрос без ответа, статус 0' });
  expect(JSON.stringify(vi.mocked(console.error).mock.calls)).not.toContain('secret');
});

it('replaces an app that cannot be drawn, and goes on reporting', async () => {
  const screen = await render(
    <ErrorBoundary>
      <Broken />
    </ErrorBoundary>,
  );
  await expect.element(page.getByText('Упс! Закралась ошибка, и мы уже знаем об этом.')).toBeVisible();
  expect(reportError).toHaveBeenCalledOnce();
  // Harmless children do not bring the app back, as nothing resets `hasError`.
  await screen.rerender(<ErrorBoundary>{null}</ErrorBoundary>);
  await expect.element(page.getByRole('alert')).toBeVisible();
  // The boundary itself is still mounted and subscribed: one report from drawing and one from this
  // event make two.
  emit(AppEvents.LOG_ERROR, new Error('later'));
  expect(reportError).toHaveBeenCalledTimes(2);
});

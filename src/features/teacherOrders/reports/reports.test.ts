import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { AppEvents, subscribe } from '../../../app/events';
import { bindToasts } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { createReportsControls, initialState } from './reports';

const [ORDER, OTHER] = [532001, 532003];
const SEND = '/api/teacher/sendReport';

let sandbox: Sandbox;

const open = async (orderId = ORDER) => {
  const [getState, setState] = createPlainStore()(initialState);
  const controls = createReportsControls(getState, setState);
  const close = controls.initialize(orderId);
  await vi.waitFor(() => expect(getState().orderLoading).toBe(false));

  /** Opens the forms and fills in why the client refused. */
  const fill = async () => {
    const closeForm = controls.initializeReportCreation();
    await vi.waitFor(() => expect(getState().reportOptions).toHaveLength(3));
    const refusal = getState().reportOptions[2];
    if (!refusal) throw new Error('No such form');
    controls.selectReport(refusal);
    controls.setFieldValue({ index: 0, value: 'Передумал' });
    return closeForm;
  };
  return { ...controls, getState, close, fill };
};

const listen = (event: AppEvents.REPORT_HAS_BEEN_SENT | AppEvents.ASK_FOR_REVIEW) => {
  const heard = vi.fn();
  subscribe(event, heard);
  return heard;
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, BORIS);
});

afterEach(() => {
  bindToasts();
  bindSessionService();
});

it('sends a filled form once, and only when nothing is wrong with it', async () => {
  const sent = listen(AppEvents.REPORT_HAS_BEEN_SENT);
  const { fill, sendReport, setFieldValue, getState } = await open();
  await fill();
  setFieldValue({ index: 0, value: ' ' });
  await sendReport();
  expect(getState().currentReportInvalidFields).toEqual({ 0: 'Заполните это поле' });
  setFieldValue({ index: 0, value: 'Передумал' });
  expect(getState().currentReportInvalidFields[0]).toBeUndefined();
  await Promise.all([sendReport(), sendReport()]);

  expect(sandbox.requests(SEND)).toHaveLength(1);
  expect(getState().reportResult?.message).toBe('Спасибо! Отчет принят.');
  expect(getState().reportHistory[0]?.text).toContain('Причина: Передумал');
  expect(sent).toHaveBeenCalledOnce();
});

it('keeps the filled form when the report did not get through', async () => {
  const { fill, sendReport, getState } = await open();
  await fill();
  sandbox.next(SEND, { status: 500 });
  await sendReport();
  expect(getState()).toMatchObject({ sendReportRequest: false, reportResult: undefined });
  expect(getState().currentReport?.reportFields[0]?.value).toBe('Передумал');
});

it('takes a report whose answer got lost for sent, but no older one', async () => {
  const { fill, sendReport, resetFinishedReport, getState } = await open();
  await fill();
  sandbox.next(SEND, { lost: true, status: 502 });
  await sendReport();
  expect(getState()).toMatchObject({ reportResult: { message: 'Спасибо! Отчет принят.' }, reportHistory: [{}] });

  await resetFinishedReport();
  await fill();
  sandbox.next(SEND, { status: 502 });
  await sendReport();
  expect(getState()).toMatchObject({ reportResult: undefined, reportHistory: [{}] });
});

it('takes no other report for the one that failed before it', async () => {
  const { fill, sendReport, resetFinishedReport, selectReport, setFieldValue, getState } = await open();
  const fillInFirstLesson = () => {
    const [, lesson] = getState().reportOptions;
    if (lesson) selectReport(lesson);
    setFieldValue({ index: 0, value: 1500 });
  };
  await fill();
  fillInFirstLesson();
  sandbox.next(SEND, { status: 502 });
  await sendReport();
  await fill();
  await sendReport();
  await resetFinishedReport();
  fillInFirstLesson();
  await sendReport();
  expect(getState().reportHistory).toHaveLength(2);
});

it('sends no report twice though the look for it fails, too', async () => {
  const { fill, sendReport, getState } = await open();
  const told = new Set<string | undefined>();
  bindToasts({ showToast: ({ key }) => told.add(key), deleteToast: (key) => told.delete(key) });
  await fill();
  sandbox.next(SEND, { lost: true, status: 502 });
  sandbox.next('/api/teacher/getReports', { status: 502 });
  await sendReport();
  expect(getState().reportResult).toBeUndefined();
  expect(told).toEqual(new Set(['Ошибка при отправке отчета']));
  await sendReport();
  expect(told).toEqual(new Set());
  expect(getState()).toMatchObject({ reportResult: { message: 'Спасибо! Отчет принят.' }, reportHistory: [{}] });
  expect(sandbox.requests(SEND)).toHaveLength(1);
});

it('keeps the answer to a report out of the next form, but shows the report', async () => {
  const sent = listen(AppEvents.REPORT_HAS_BEEN_SENT);
  const { fill, sendReport, getState } = await open();
  const closeForm = await fill();
  const answered = sendReport();
  closeForm();
  await fill();
  await answered;
  expect(getState().reportResult).toBeUndefined();
  expect(getState().reportHistory).toHaveLength(1);
  expect(sent).toHaveBeenCalledOnce();
});

it('offers no forms of the order that was open before', async () => {
  const { initialize, initializeReportCreation, close, getState } = await open();
  sandbox.next('/api/teacher/reportOptions', { overtaken: true });
  const closeForm = initializeReportCreation();
  await vi.waitFor(() => expect(sandbox.requests('/api/teacher/reportOptions')).toHaveLength(1));
  close();
  initialize(OTHER);
  closeForm();
  initializeReportCreation();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(getState().reportOptions[0]?.id).toBe(OTHER * 10 + 1);
});

it('tells a failure from an order that is not there', async () => {
  sandbox.next('/api/teacher/getReports', { status: 500 });
  const { reload, getState } = await open();
  expect(getState()).toMatchObject({ loadingError: true, order: undefined });
  await reload();
  expect(getState()).toMatchObject({ loadingError: false, order: { id: ORDER } });

  const missing = await open(1);
  expect(missing.getState()).toMatchObject({ loadingError: false, order: undefined });
});

it('asks for a review of the app when the screen closes over an answer that wants one', async () => {
  const asked = listen(AppEvents.ASK_FOR_REVIEW);
  const { initializeReportCreation, selectReport, setFieldValue, sendReport, close, getState } = await open();
  initializeReportCreation();
  await vi.waitFor(() => expect(getState().reportOptions).toHaveLength(3));
  const [, lesson] = getState().reportOptions;
  if (lesson) selectReport(lesson);
  setFieldValue({ index: 0, value: 1500 });
  await sendReport();
  expect(asked).not.toHaveBeenCalled();
  close();
  expect(asked).toHaveBeenCalledOnce();
});

import { beforeEach, describe, expect, it } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { connectAs } from '../../sandbox/connectAs';
import { ANNA, BORIS, DARIA } from '../../sandbox/phones';
import { getLessonCoursesForClientMW } from './clientLessons';
import { getLessonCourseFullMW } from './lessonCourses';
import {
  getUserInfoMW,
  loginWithPasswordMW,
  profileChangePhoneMW,
  verifyPhoneAndLoginMW,
  verifyPhoneNumberMW,
} from './session';
import * as api from './settings';

const FREE_NUMBER = '+79000000044';

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, ANNA);
});

describe('the settings', () => {
  it('keep what the profile save and the notifications save each change', async () => {
    const settings = await api.getSettingsMW();
    const messageSettings = { ...settings.messageSettings, sendSuitableOrderMessages: false, timeZone: 5 };
    await api.setMessageSettingsMW(messageSettings);
    await api.setTeacherProfileMW({ ...settings, messageSettings, showOnMap: false, pupilsNeedFromDate: '2026-04-01' });
    expect(sandbox.requests('POST /api/teacher/profile')).toMatchObject([{ body: { sendSuitableInfo: false } }]);
    expect(await api.getSettingsMW()).toEqual({
      ...settings,
      messageSettings,
      sendSuitableInfo: false,
      showOnMap: false,
      pupilsNeedFromDate: '2026-04-01',
    });
  });

  it('show the subscription once the link to the bot was opened, and no save takes it back', async () => {
    const { messageSettings } = await api.getSettingsMW();
    const { link } = await api.telegramBotInfoMW();
    await sandbox.fetch(new Request(link));
    await api.setMessageSettingsMW(messageSettings);
    expect(await api.getSettingsMW()).toMatchObject({ messageSettings: { sendTelegram: true } });
  });
});

describe('the account', () => {
  it('takes an e-mail that nobody else has', async () => {
    await api.changeEmailMW({ email: 'anna@example.com' });
    await expect(api.changeEmailMW({ email: 'person2@example.com' })).rejects.toThrow(
      'При изменении e-mail произошла ошибка',
    );
    expect(await api.getSettingsMW()).toMatchObject({ email: 'anna@example.com' });
  });

  it('changes its password for the old one only, and no error shows either', async () => {
    const change = { oldPassword: 'sandbox1', newPassword: 'secret-new' };
    expect(await api.setPasswordMW({ ...change, oldPassword: 'wrong' })).toMatchObject({
      success: false,
      errorMessage: expect.stringMatching(/./),
    });
    sandbox.next('/api/user/profile/password', { status: 500 });
    const failure = await api.setPasswordMW(change).then(
      () => undefined,
      (error: Error) => error,
    );
    expect(failure).toMatchObject({ cause: { response: { status: 500 } } });
    expect(JSON.stringify(failure?.cause)).not.toMatch(/secret-new|sandbox1/);

    expect(await api.setPasswordMW(change)).toMatchObject({ success: true });
    expect(await loginWithPasswordMW({ login: ANNA, password: 'secret-new' })).toMatchObject({ userLoggedIn: true });
  });

  it('moves to a new phone number with the code that went there', async () => {
    expect(await profileChangePhoneMW({ phoneNumber: BORIS })).toMatchObject({ success: false });
    const { result } = await profileChangePhoneMW({ phoneNumber: FREE_NUMBER });
    const ticket = result ?? { hash: '', phoneNumber: '' };
    expect(await verifyPhoneNumberMW({ ...ticket, confirmationCode: '1111' })).toEqual({
      phoneNumberConfirmed: false,
      errorMessage: 'Неверный код',
    });
    expect(await api.getSettingsMW()).toMatchObject({ phoneNumber: ANNA });

    const confirmation = { ...ticket, confirmationCode: '1234' };
    expect(await verifyPhoneNumberMW(confirmation)).toMatchObject({ phoneNumberConfirmed: true });
    expect(await getUserInfoMW()).toMatchObject({ userInfo: { id: 1, phoneNumber: FREE_NUMBER } });
    expect(await verifyPhoneAndLoginMW(confirmation)).toMatchObject({ userInfo: { id: 1 } });
  });

  it('stays with its teachers under a new phone number', async () => {
    connectAs(sandbox, DARIA);
    const courses = await getLessonCoursesForClientMW();
    const { result } = await profileChangePhoneMW({ phoneNumber: FREE_NUMBER });
    await verifyPhoneNumberMW({ hash: result?.hash ?? '', phoneNumber: FREE_NUMBER, confirmationCode: '1234' });
    expect(await getLessonCoursesForClientMW()).toEqual(courses);
    connectAs(sandbox, ANNA);
    const course = await getLessonCourseFullMW({ lessonCourseId: courses[0]?.id ?? 0 });
    expect(course).toMatchObject({ studentPhone: FREE_NUMBER, contacts: [{ phoneNumber: FREE_NUMBER }] });
  });

  it('goes on after its deletion was asked for', async () => {
    const request = { code: api.DeleteProfileCode.OTHER, reason: 'Уезжаю' };
    await api.deleteProfileMW(request);
    expect(sandbox.requests('DELETE /api/teacher/profile')).toMatchObject([{ body: request }]);
    expect(await api.getSettingsMW()).toMatchObject({ deletePermission: { permission: false, warningLevel: 0 } });
  });
});

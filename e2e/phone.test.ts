import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { createSandbox } from '../sandbox';
import { BORIS, DARIA } from '../sandbox/phones';
import { name } from '../src/app/identity.json';
import type { PickedPhoto } from './phone/files';
import type { Memory } from './phone/nativeModules';
import { fits } from './phone/nativeTree';
import { startPhone } from './phone/phone';

const SCRIPTS = 'dist/phone-journeys';

beforeAll(() => {
  const platforms = ['--platform', 'android', '--platform', 'ios'];
  const readable = ['--no-bytecode', '--no-minify', '--output-dir', SCRIPTS];
  const settings = { EXPO_PUBLIC_HOST: 'https://cabinet.test', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  execFileSync(process.execPath, ['node_modules/expo/bin/cli', 'export', ...platforms, ...readable], {
    env: { ...process.env, NODE_ENV: 'production', ...settings },
    stdio: 'pipe',
  });
}, 400_000);

/** Of a phone on which the app has just been installed. */
const createMemory = (): Memory => ({ texts: new Map(), credentials: new Map() });

type StartOptions = { remembered?: Memory; pressedPush?: Record<string, string>; picked?: PickedPhoto };

const install = (os: 'android' | 'ios') => {
  const sandbox = createSandbox();
  const memory = createMemory();
  const start = ({ remembered = memory, ...options }: StartOptions = {}) => {
    const folder = `${SCRIPTS}/_expo/static/js/${os}`;
    const script = readFileSync(`${folder}/${readdirSync(folder)[0]}`, 'utf8');
    const phone = startPhone({ os, name, script, ...options }, sandbox, remembered);
    const wait = { timeout: 30_000 };
    const matching = (text: string | RegExp) => phone.texts().filter((shown) => fits(shown, text));
    const see = (text: string | RegExp) =>
      vi.waitFor(() => {
        if (matching(text).length) return;
        throw new Error(`No ${text} among:\n${[...phone.complaints, ...phone.texts()].join('\n')}`);
      }, wait);
    const lose = (text: string | RegExp) => vi.waitFor(() => expect(matching(text)).toEqual([]), wait);
    return { ...phone, see, lose };
  };
  return { start, sandbox, memory };
};

describe.each(['android', 'ios'] as const)('on %s', (os) => {
  const { start, sandbox, memory } = install(os);

  const openSignIn = async (remembered?: Memory) => {
    const phone = start({ remembered });
    await phone.see('Уже есть аккаунт');
    phone.press('Уже есть аккаунт');
    await phone.see('личный кабинет');
    return phone;
  };

  it('a teacher signs in by code, sees his orders and gets push messages', async () => {
    const phone = await openSignIn();
    phone.type('9000000002');
    phone.press('Получить код в SMS');
    await phone.see('Код подтверждения отправлен на номер +79000000002.');
    phone.type('1234');
    await phone.see('Ваши заявки');
    await vi.waitFor(() => expect(sandbox.requests('/api/setFcmToken')).toHaveLength(1));
    expect(phone.complaints).toEqual([]);
  });

  it('he opens an order, a message at the bell and the menu, and comes back from each', async () => {
    const phone = start();
    const goBack = async (from: string) => {
      if (os === 'android') phone.pressBack();
      else phone.press('Назад');
      await phone.lose(from);
    };
    await phone.see('Ваши заявки');
    phone.press('Ваши заявки');
    await phone.see(/^Статус заявки/);
    phone.press('Русский язык');
    await phone.see('Отправить отчет');
    await goBack('Отправить отчет');

    phone.press(/^Уведомления/);
    await phone.see('Заявка передана вам');
    phone.press('Заявка передана вам');
    await phone.see('Отправить отчет');
    await goBack('Отправить отчет');

    phone.press('Меню');
    await phone.see('Выход');
    if (os === 'android') await goBack('Выход'); // An iPhone's menu closes by a swipe.
    expect(phone.complaints).toEqual([]);
  });

  it('he refills his balance through the payment SDK', async () => {
    const phone = start();
    await phone.see('Ваши заявки');
    phone.press('Меню');
    await phone.see('Баланс и оплаты');
    phone.press('Баланс и оплаты');
    await phone.see('Пополнить баланс');
    phone.press('Пополнить баланс');
    await phone.see('Сумма платежа');
    phone.type('700');
    // It takes no press before it knows the sum.
    await vi.waitFor(() => {
      const asked = sandbox.requests('/api/payments/yookassa/settings');
      if (!asked.length) phone.press('Продолжить');
      expect(asked).toHaveLength(1);
    });
    await phone.see('Платеж успешно принят');
    expect(sandbox.world.balanceOperations.at(-1)).toMatchObject({ amount: 700 });
    phone.press('Назад');
    await phone.lose('Платеж успешно принят');
    expect(phone.complaints).toEqual([]);
  });

  it.each([
    ['ORDER', '{"orderId":510002}', 'Заявка № 510002'],
    ['MY_ORDER', '{"orderId":532003}', 'Отправить отчет'],
    ['REPORT', '{"orderId":532003}', /^Отчет/],
    ['BALANCE', '{}', 'Пополнить баланс'],
    ['INCOMING_PAYMENTS', '{}', 'Баланс и оплаты'],
    ['TEACHER', '{}', 'Редактировать анкету'],
    ['VERIFICATION', '{}', 'Верификация личности'],
    ['PROFILE_SETTINGS', '{}', 'Настройки уведомлений'],
  ])('a pressed push with %s starts the app at its screen', async (action, actionParams, content) => {
    const phone = start({ pressedPush: { action, actionParams } });
    await phone.see(content);
    expect(phone.complaints).toEqual([]);
  });

  it('dialogs are out of sight under the page of a pressed push, and as they were on the way back', async () => {
    const phone = start({ pressedPush: { action: 'PROFILE_SETTINGS', actionParams: '{}' } });
    await phone.see('Настройки аккаунта');
    phone.press('Настройки аккаунта');
    await phone.see('Номер телефона');
    phone.press(/^Номер телефона, /);
    await phone.see('Изменение номера телефона');
    phone.press('Код страны +7');
    await phone.see('Австралия');
    phone.type('Белар');
    await phone.lose('Австралия');
    phone.pressPush({ action: 'MY_ORDER', actionParams: '{"orderId":532003}' });
    await phone.see('Отправить отчет');
    expect(phone.texts()).not.toContain('Изменение номера телефона');
    expect(phone.texts()).not.toContain('Беларусь');
    if (os === 'android') phone.pressBack();
    else phone.press('Назад');
    await phone.see('Беларусь');
    expect(phone.texts()).not.toContain('Австралия');
    phone.press('Беларусь');
    await phone.see('+375');
    expect(phone.complaints).toEqual([]);
  });

  it('a picked photo arrives as a JPEG under its own name', async () => {
    const name = 'Паспорт "Борис" 50%.jpg';
    const heic = { fileName: name.replace('jpg', 'heic'), mimeType: 'image/heic' };
    const jpeg = { fileName: name, mimeType: 'image/jpeg' };
    const phone = start({
      pressedPush: { action: 'VERIFICATION', actionParams: '{}' },
      picked: { uri: 'file:///picked/4F2A.jpeg', ...(os === 'android' ? heic : jpeg) },
    });
    for (const step of ['Верификация образования', 'Загрузить документ', 'Галерея', 'Отправить на проверку']) {
      await phone.see(step);
      phone.press(step);
    }
    await phone.see('Отлично!');
    const [{ body } = {}] = sandbox.requests('/api/teacher/verify/document');
    const { file } = body as { file: File };
    expect([file.name, file.type]).toEqual([name, 'image/jpeg']);
    expect(phone.complaints).toEqual([]);
  });

  it('a video begins when it is asked to, at the chosen speed', async () => {
    const phone = start({ pressedPush: { action: 'TEACHER', actionParams: '{}' } });
    await phone.see('Редактировать анкету');
    const [video] = await vi.waitUntil(() => phone.videos.length && phone.videos);
    phone.press('Скорость видео: X1');
    await phone.see('X1.5');
    expect(video).toMatchObject({ playing: false });
    phone.press('Смотреть видео');
    await vi.waitFor(() => expect(video).toMatchObject({ playing: true, playbackRate: 1.5 }));
    expect(phone.complaints).toEqual([]);
  });

  it.each([
    ['an order', 'ORDER', '{"orderId":510002}', 'Отказаться от заявки'],
    ['the settings', 'PROFILE_SETTINGS', '{}', 'Удаление аккаунта'],
    ['the profile', 'TEACHER', '{}', 'Ваши дипломы, сертификаты', 'Редактировать анкету'],
    ['a text about oneself', 'TEACHER', '{}', 'Сохранить', 'Редактировать анкету', 'Редактировать'],
    ['a refill', 'BALANCE', '{}', 'Продолжить', 'Пополнить баланс'],
    ['notes on a pupil', 'BALANCE', '{}', 'Контакты', 'Ученики', /^\+7/],
  ])('the open keyboard leaves room for %s', async (_form, action, actionParams, last, ...presses) => {
    const phone = start({ pressedPush: { action, actionParams } });
    for (const name of presses) {
      await phone.see(name);
      phone.press(name);
    }
    await phone.see(last);
    phone.openKeyboard();
    await vi.waitFor(() => expect(phone.coveredTexts()).not.toContain(last));
    expect(phone.complaints).toEqual([]);
  });

  it.each([
    [
      'teacher',
      BORIS,
      [
        ['Заявки', 'Новые заявки', /₽ за/],
        ['Заявки', 'Запросы', /₽ за/],
        ['Заявки', 'Ваши заявки', /^Статус заявки/],
        ['Ученики', 'Активные', /^\+7/],
        ['Ученики', 'Завершенные', /^\+7/],
        ['Расписание', 'Расписание'],
        ['Ваша анкета', 'Редактировать анкету'],
        ['Баланс и оплаты', 'Баланс', 'Пополнить баланс'],
        ['Баланс и оплаты', 'Оплаты', /^поступление/],
        ['Видеопрезентация', 'Выбрать и загрузить видео'],
        ['Настройки', 'Настройки уведомлений'],
        ['Верификация', 'Верификация личности'],
        ['База знаний', 'База знаний'],
      ],
    ],
    [
      'client',
      DARIA,
      [
        ['Заявки', 'ЗАЯВКА ОПУБЛИКОВАНА'],
        ['Репетиторы', 'Ваши репетиторы'],
        ['Занятия', 'домашнее задание'],
        ['Настройки', 'Номер телефона'],
      ],
    ],
  ])('a %s opens every tab', async (_role, number, tabs) => {
    const phone = await openSignIn(createMemory());
    phone.type(number.slice(2));
    phone.press('Получить код в SMS');
    await phone.see(/^Код подтверждения/);
    phone.type('1234');
    await phone.see('Меню');
    for (const way of tabs) {
      const [tab = '', ...rest] = way;
      const content = rest.pop() ?? '';
      // What isn't in the bar is in the menu. Its name may also stand above its page.
      const pressTab = () => {
        try {
          phone.press(tab);
          return true;
        } catch {
          phone.press('Меню');
          return false;
        }
      };
      await expect.poll(pressTab, { interval: 300, timeout: 30_000 }).toBe(true);
      for (const name of rest) {
        await phone.see(name);
        phone.press(name);
      }
      await phone.see(content);
    }
    expect(phone.complaints).toEqual([]);
  });

  it('a guest answers questions, goes back to one, and has the way on above the open keyboard', async () => {
    const phone = start({ remembered: createMemory() });
    for (const step of ['Найти репетитора', 'Соглашаюсь', 'Физика', 'взрослый']) {
      await phone.see(step);
      phone.press(step);
    }
    await phone.see('Как Вас зовут?');
    phone.press('Назад');
    await phone.see('взрослый');
    phone.press('взрослый');
    await phone.see('Как Вас зовут?');
    phone.openKeyboard();
    await vi.waitFor(() => expect(phone.coveredTexts()).not.toContain('Продолжить'));
    expect(phone.complaints).toEqual([]);
  });

  it('a country is chosen by its name', async () => {
    const phone = await openSignIn(createMemory());
    phone.press('Код страны +7');
    await phone.see('Австралия');
    phone.type('Белар');
    await phone.lose('Австралия');
    phone.press('Беларусь');
    await phone.lose('Беларусь');
    await phone.see('+375');
    expect(phone.complaints).toEqual([]);
  });

  it('a failure that comes late is told over the dialog that is open by then', async () => {
    sandbox.next('/api/confirm/phone/sendShortCode', { delay: 300, drop: true });
    const phone = await openSignIn(createMemory());
    phone.type('9000000002');
    phone.press('Получить код в SMS');
    // The start screen still lies beneath.
    phone.press('Найти репетитора');
    await phone.see('Соглашаюсь');
    await phone.see(/^Произошла ошибка при выполнении запроса/);
    phone.press('Ок');
    await phone.lose(/^Произошла ошибка при выполнении запроса/);
    await phone.see('Соглашаюсь');
    expect(phone.complaints.filter((complaint) => !complaint.startsWith('console.error'))).toEqual([]);
  });

  it('he is still signed in when the app starts again, and no more when it was removed in between', async () => {
    await start().see('Ваши заявки');
    // The phone's place for credentials may outlive the app.
    await start({ remembered: { ...memory, texts: new Map() } }).see('Уже есть аккаунт');
  });
});

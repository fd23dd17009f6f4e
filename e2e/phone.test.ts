import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { beforeAll, expect, it, vi } from 'vitest';
import { createSandbox } from '../sandbox';
import { name } from '../src/app/identity.json';
import { startPhone } from './phone/phone';

const SCRIPTS = 'dist/phone-journeys';

beforeAll(() => {
  const platforms = ['--platform', 'android', '--platform', 'ios'];
  const readable = ['--no-bytecode', '--no-minify', '--output-dir', SCRIPTS];
  execFileSync(process.execPath, ['node_modules/expo/bin/cli', 'export', ...platforms, ...readable], {
    env: { ...process.env, NODE_ENV: 'production', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: 'pipe',
  });
}, 400_000);

const scriptOf = (os: string) => {
  const folder = `${SCRIPTS}/_expo/static/js/${os}`;
  return readFileSync(`${folder}/${readdirSync(folder)[0]}`, 'utf8');
};

it.each(['android', 'ios'] as const)(
  'on %s a teacher signs in by code, sees his orders and gets push messages',
  async (os) => {
    const sandbox = createSandbox();
    const phone = startPhone(os, scriptOf(os), name, sandbox);
    const see = (text: string) =>
      vi.waitFor(() => expect([...phone.complaints, ...phone.texts()]).toContain(text), { timeout: 10_000 });

    await see('Уже есть аккаунт');
    phone.press('Уже есть аккаунт');
    await see('личный кабинет');
    phone.type('9000000002');
    phone.press('Получить код в SMS');
    await see('Код подтверждения отнравлен на номер +79000000002.');
    phone.type('1234');
    await see('Ваши заявки');

    await vi.waitFor(() => expect(sandbox.requests('/api/setFcmToken')).toHaveLength(1));
    expect(phone.complaints).toEqual([]);
  },
);

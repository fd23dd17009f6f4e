import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { beforeAll, describe, expect, it, vi } from 'vitest';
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

const install = (os: 'android' | 'ios') => {
  const sandbox = createSandbox();
  const memory = { texts: new Map<string, string>(), credentials: new Map<string, string>() };
  const start = (remembered = memory) => {
    const folder = `${SCRIPTS}/_expo/static/js/${os}`;
    const script = readFileSync(`${folder}/${readdirSync(folder)[0]}`, 'utf8');
    const phone = startPhone({ os, name, script }, sandbox, remembered);
    const see = (text: string) =>
      vi.waitFor(() => expect([...phone.complaints, ...phone.texts()]).toContain(text), { timeout: 10_000 });
    return { ...phone, see };
  };
  return { start, sandbox, memory };
};

describe.each(['android', 'ios'] as const)('on %s', (os) => {
  const { start, sandbox, memory } = install(os);

  it('a teacher signs in by code, sees his orders and gets push messages', async () => {
    const phone = start();
    await phone.see('Уже есть аккаунт');
    phone.press('Уже есть аккаунт');
    await phone.see('личный кабинет');
    phone.type('9000000002');
    phone.press('Получить код в SMS');
    await phone.see('Код подтверждения отнравлен на номер +79000000002.');
    phone.type('1234');
    await phone.see('Ваши заявки');
    await vi.waitFor(() => expect(sandbox.requests('/api/setFcmToken')).toHaveLength(1));
    expect(phone.complaints).toEqual([]);
  });

  it('he is still signed in when the app starts again, and no more when it was removed in between', async () => {
    await start().see('Ваши заявки');
    // The phone's place for credentials may outlive the app.
    await start({ ...memory, texts: new Map() }).see('Уже есть аккаунт');
  });
});

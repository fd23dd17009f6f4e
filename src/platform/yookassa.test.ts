import { Platform } from 'react-native';
import { expect, it, vi } from 'vitest';
import type { YookassaSdk } from './yookassa.types';

const { sdk } = vi.hoisted(() => ({ sdk: { startTokenize: vi.fn(), startConfirmation: vi.fn(), dismiss: vi.fn() } }));
vi.mock('expo', () => ({ requireNativeModule: (name: string) => (name === 'Yookassa' ? sdk : undefined) }));

const { Yookassa } = await vi.importActual<{ Yookassa: YookassaSdk }>('./yookassa.ts');

it('closes the screens of an iPhone only: elsewhere they close by themselves', async () => {
  for (const os of ['android', 'ios'] as const) {
    vi.spyOn(Platform, 'OS', 'get').mockReturnValue(os as never);
    await Yookassa.dismiss();
  }
  expect(sdk.dismiss).toHaveBeenCalledOnce();
});

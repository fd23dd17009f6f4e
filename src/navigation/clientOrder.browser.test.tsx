import { NavigationContainer } from '@react-navigation/native';
import { afterEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../sandbox';
import { openScreen } from '../../sandbox/openScreen';
import { DARIA } from '../../sandbox/phones';
import { AvatarVideoEvents, subscribe } from '../app/events';
import { Screens } from '../app/navigation';
import Order from './clientOrder';

const Page = () => (
  <NavigationContainer>
    <Order />
  </NavigationContainer>
);

const called: string[] = [];
const stopListening = subscribe(AvatarVideoEvents.PLAY, (id) => called.push(id));
afterEach(stopListening);

const tab = (name: string) => page.getByRole('tab', { name });

it('only the open tab presents teachers, loads more of them and marks responses as seen', async () => {
  const sandbox = createSandbox();
  const count = (call: string) => sandbox.requests(call).length;
  const seen = () => count('/api/client/markTeacherRequestsAsViewed');
  const pages = () => count('/api/search/teachers/short');
  await openScreen(Page, {
    as: DARIA,
    width: 390,
    params: { orderId: '540001', screen: Screens.ClientOrderConditions },
    sandbox,
  });
  await expect.poll(pages).toBe(1);
  await new Promise((resolve) => setTimeout(resolve, 1000));
  expect([seen(), pages(), called.filter((id) => id !== 'none')]).toEqual([0, 1, []]);

  await tab('Репетиторы').click();
  await expect.poll(() => called.at(-1)).toBe('clientOrderCatalog1');
  await tab('Отклики').click();
  await expect.poll(() => called.at(-1)).toBe('none');
  await expect.poll(seen).toBe(1);
  await tab('Репетиторы').click();
  await expect.poll(() => called.at(-1)).toBe('clientOrderCatalog1');
});

import { NavigationContainer } from '@react-navigation/native';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AppEvents, emit } from '../app/events';
import { Screens } from '../app/navigation';
import { ExternalActionsHandling } from './ExternalActionsHandling';
import { createCabinetStackNavigator } from './stack/CabinetStackNavigator';
import { createTopTabs } from './topTabs';

const tab = (name: Screens, title: string) => ({ name, component: () => <Text>{title}</Text>, options: { title } });
const Money = createTopTabs([tab(Screens.Payments, 'Оплаты'), tab(Screens.Balance, 'Баланс')]);
const Teacher = createTopTabs([
  tab(Screens.Orders, 'Заявки'),
  { name: Screens.Funds, component: () => <Money />, options: { title: 'Деньги' } },
]);
const Stack = createCabinetStackNavigator();

it('leads to the same tab each time, wherever the teacher has gone since', async () => {
  await page.viewport(390, 600);
  await render(
    <SafeAreaProvider style={{ height: 600 }}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name={Screens.Teacher} component={() => <Teacher />} />
        </Stack.Navigator>
        <ExternalActionsHandling />
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  const tabNamed = (name: string) => page.getByRole('tab', { name });
  await expect.element(tabNamed('Заявки')).toBeVisible();
  for (const elsewhere of ['Оплаты', 'Заявки', 'Заявки']) {
    emit(AppEvents.EXTERNAL_ACTION, { action: 'BALANCE' });
    await expect.element(tabNamed('Баланс')).toHaveAttribute('aria-selected', 'true');
    await tabNamed(elsewhere).click();
    await expect.element(tabNamed(elsewhere)).toHaveAttribute('aria-selected', 'true');
  }
});

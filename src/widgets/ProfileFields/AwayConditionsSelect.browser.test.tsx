import { useState } from 'react';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AwayConditions } from '../../enums';
import { AwayConditionsSelect } from '.';

let place: { id: number; awayConditions: AwayConditions; awayConditionsTime: number | null };

const Editor = () => {
  const [value, setValue] = useState<typeof place>({
    id: 3,
    awayConditions: AwayConditions.WITHOUT_CONDITIONS,
    awayConditionsTime: null,
  });
  place = value;
  return <AwayConditionsSelect value={value} onChange={setValue} />;
};

it('asks for the minutes of the timed condition alone, and anew when it is chosen again', async () => {
  await render(<Editor />);
  const minutes = page.getByRole('textbox', { name: 'Время на дорогу (не более)' });
  const choose = async (condition: string) => {
    await page.getByRole('button', { name: 'Условия выезда к ученикам' }).click();
    await page.getByRole('option', { name: condition }).click();
  };
  await expect.element(page.getByText('выберите условия выезда')).toBeVisible();
  await choose('условия по времени');
  await expect.element(minutes).toHaveValue('0');
  await minutes.fill('40');
  expect(place).toEqual({ id: 3, awayConditions: AwayConditions.WITH_CONDITIONS, awayConditionsTime: 40 });
  await choose('условия по времени');
  await expect.element(minutes).toHaveValue('0');
  await choose('в любой район');
  expect(minutes.elements()).toEqual([]);
  expect(place).toEqual({ id: 3, awayConditions: AwayConditions.ANY_AREA, awayConditionsTime: null });
});

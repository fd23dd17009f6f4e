/*
 * Gives four components that take free content the same three kinds of children in turn: text in
 * pieces, the same in a fragment, and a plain view.
 */
import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../Button';
import { Checkbox, Radio } from '../Choice';
import { CollapsibleHeader } from '../Collapsible';

const font = { fontFamily: 'Roboto, sans-serif' };

test.each<[string, (children: ReactNode) => ReactNode]>([
  ['a checkbox', (children) => <Checkbox checked={false}>{children}</Checkbox>],
  ['a radio', (children) => <Radio checked={false}>{children}</Radio>],
  ['the header of a section', (children) => <CollapsibleHeader>{children}</CollapsibleHeader>],
  ['a button', (children) => <Button>{children}</Button>],
])('%s draws text in pieces as text, and leaves other content alone', async (_what, draw) => {
  const count = 3;
  // JSX such as `Дополнения ({count})` arrives as an array like this one. An exact match needs a
  // single element around all three pieces.
  const screen = await render(draw(['Дополнения (', count, ')']));
  await expect.element(page.getByText('Дополнения (3)', { exact: true })).toHaveStyle(font);
  await screen.rerender(draw(<Fragment key="text">{['Всего: ', count]}</Fragment>));
  await expect.element(page.getByText('Всего: 3', { exact: true })).toHaveStyle(font);
  await screen.rerender(draw(<View testID="other" />));
  // The web version of the framework's text sets `dir="auto"`, so finding no such ancestor means
  // that the view wasn't wrapped in a `Text`.
  expect(page.getByTestId('other').element().closest('[dir=auto]')).toBeNull();
});

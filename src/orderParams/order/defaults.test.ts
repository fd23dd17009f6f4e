import { expect, test } from 'vitest';
import { DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT as DEFAULT_PROPERTIES } from './defaultProperties';
import { DEFAULT_ORDER_PARAMS } from './defaults';

/** Copies of a record share its parts. That nobody changes those is for the compiler to see. */
const change = (order: typeof DEFAULT_ORDER_PARAMS, properties: typeof DEFAULT_PROPERTIES) => {
  // @ts-expect-error: read only
  for (const property of order.additionalProperties) property.value = 'changed';
  // @ts-expect-error: read only
  properties.comments.value = 'changed';
};

test('a new order begins with the defaults, whatever was done to the copies of earlier ones', () => {
  change(structuredClone(DEFAULT_ORDER_PARAMS), structuredClone(DEFAULT_PROPERTIES));
  expect(DEFAULT_PROPERTIES.comments.value).toBe('');
});

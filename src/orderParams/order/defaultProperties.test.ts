/*
 * Sends the default object through `getOrderParamsAdditionalPropertiesFromObject` and compares the
 * result with the hand-kept default list, so a property missing from that list shows up here.
 */
import { expect, test } from 'vitest';
import {
  DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES,
  DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT,
} from './defaultProperties';
import { getOrderParamsAdditionalPropertiesFromObject } from './sentProperties';

/**
 * Both sides are sorted by name, so the order of sending is not tested.
 */
const byName = (a: { name: string }, b: { name: string }) => (a.name < b.name ? -1 : 1);

test('the default properties travel as the default list says, and the two free texts about the subject join them', () => {
  const sent = getOrderParamsAdditionalPropertiesFromObject({
    orderParamsAdditionalPropertiesObject: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT,
  });
  // Added by hand because the default list leaves them out.
  const freeTexts = ['subjectDivisionFreeText', 'subjectAdditionFreeText'].map((name) => ({
    id: 0,
    name,
    value: '',
    jsonValue: null,
    ordinal: 1,
    propertyGroup: 0,
  }));

  expect(sent.toSorted(byName)).toEqual([...DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES, ...freeTexts].sort(byName));
});

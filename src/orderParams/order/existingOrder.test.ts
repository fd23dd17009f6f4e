/*
 * Checks the reading of stored orders from both ends: two full samples must pass through reading,
 * parsing and writing without loss, and small JSON fragments show what becomes of each missing,
 * zero or mistyped field.
 */
import { describe, expect, it } from 'vitest';
import type { OrderParamsAdditionalProperty, RemoteExistingOrderParams } from '../../api/records/orderParams';
import { DEFAULT_ORDER_PARAMS } from '../constants';
import '../frozenVocabulary';
import { getExistingOrderParamsFromRemoteExistingOrderParams } from './existingOrder';
import { englishOrder, mathsOrder } from './sampleOrders';
import { getOrderParamsAdditionalPropertiesFromObject, parseOrderParamsAdditionalProperties } from './sentProperties';

/**
 * Starts from JSON text because the parsed result is untyped: wrong types, such as a subjectId of
 * "8", get past the compiler as they would from a server.
 */
const read = (fields: string): object => {
  const remoteExistingOrderParams: RemoteExistingOrderParams = JSON.parse(fields);
  return getExistingOrderParamsFromRemoteExistingOrderParams({ remoteExistingOrderParams });
};

/**
 * Indexes by name, since the list is sent in an order of its own, not in the stored one.
 */
const byName = (properties: readonly OrderParamsAdditionalProperty[] = []) =>
  Object.fromEntries(properties.map((property) => [property.name, property]));

describe('a stored order', () => {
  it.each([
    ['mathematics', mathsOrder],
    ['English', englishOrder],
  ])('about %s goes to the editor and back as it was', (_, order) => {
    const existing = getExistingOrderParamsFromRemoteExistingOrderParams({ remoteExistingOrderParams: order });
    const properties = parseOrderParamsAdditionalProperties({
      orderParamsAdditionalProperties: existing.additionalProperties,
    });
    const sent = getOrderParamsAdditionalPropertiesFromObject({ orderParamsAdditionalPropertiesObject: properties });

    // The properties are blanked on both sides because their order and number may change on the
    // way; the next lines compare them. The unknown statusName must survive here too.
    expect({ ...existing, additionalProperties: [] }).toEqual({ ...order, additionalProperties: [] });
    // A loose match, as the English order stores five properties and gets twenty back. The five
    // must agree in id, ordinal and group as well as in value.
    expect(byName(sent)).toMatchObject(byName(order.additionalProperties));
    expect(sent).toHaveLength(20);
  });

  it('takes the defaults for all that it lacks', () => {
    expect(read('{}')).toEqual(DEFAULT_ORDER_PARAMS);
  });

  // Pairs of rows show the differences: a minPrice of 0 stays 0, a maxPrice of 0 becomes null. A
  // district of 12 is dropped for place 4 and kept for place 5. A null place first becomes 0,
  // which keeps the district.
  it.each([
    ['{ "lessonsPerWeek": 0, "plannedLessonNumber": 0 }', { lessonsPerWeek: 3, plannedLessonNumber: 10 }],
    ['{ "minExperience": 0, "minPrice": 0, "areaId": 0 }', { minExperience: 0, minPrice: 0, areaId: 0 }],
    ['{ "maxExperience": 0, "maxPrice": 0 }', { maxExperience: null, maxPrice: null }],
    ['{ "minAge": 0, "maxAge": 0 }', { minAge: null, maxAge: null }],
    ['{ "subjectId": 0, "pupilCategoryId": 0 }', { subjectId: null, pupilCategoryId: null }],
    ['{ "subjectId": "8", "areaId": "1" }', { subjectId: null, areaId: null }],
    ['{ "lessonPlace": 4, "districtId": 12 }', { lessonPlace: 4, districtId: null }],
    ['{ "lessonPlace": 5, "districtId": 12 }', { lessonPlace: 5, districtId: 12 }],
    ['{ "lessonPlace": null, "districtId": 12 }', { lessonPlace: 0, districtId: 12 }],
    ['{ "teacherSex": 3 }', { teacherSex: null }],
    ['{ "teacherSex": "2" }', { teacherSex: null }],
    ['{ "subjectAdditionIds": null, "teacherStatusIds": 3 }', { subjectAdditionIds: [], teacherStatusIds: [] }],
    ['{ "purpose": null, "statusName": "новая" }', { purpose: null, statusName: 'новая' }],
  ])('with %s is read as %o', (fields, expected) => {
    // Compares just the named fields; the rest come from the defaults.
    expect(read(fields)).toMatchObject(expected);
  });
});

// The list of additional properties that travels between app and server, and the same by name.

import type {
  AdditionalPropertyValues,
  OrderParamsAdditionalPropertiesObject,
  OrderParamsAdditionalProperty,
} from '../../api/records/orderParams';
import {
  DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT,
  DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_ID,
  DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_ORDINAL,
  DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_PROPERTY_GROUP,
} from '../constants';
import type { FailureListener } from '../tools/failure';
import { valueIsArrayAndHasLength } from '../tools/values';
import { ADDITIONAL_PROPERTY_CODECS, writeProperty } from './propertyFormats';

type PropertyName = keyof AdditionalPropertyValues;

/**
 * Looks at own keys only, so an inherited name such as 'toString' is refused and never reaches a
 * codec lookup.
 */
const isPropertyName = (name: unknown): name is PropertyName =>
  typeof name === 'string' && Object.hasOwn(ADDITIONAL_PROPERTY_CODECS, name);

/**
 * The key order of the codec table becomes the order of sending. The filter removes nothing; it
 * narrows the type from string.
 */
const PROPERTY_NAMES = Object.keys(ADDITIONAL_PROPERTY_CODECS).filter(isPropertyName);

/**
 * Errors end here and are not thrown on. A caller learns of one only through onFailure.
 */
const reportFailure = (message: string, error: unknown, onFailure?: FailureListener) => {
  console.error(error instanceof Error && error.message ? `${message} ${error.message}` : message);
  onFailure?.(error);
};

/**
 * Only the value falls back to the initial object; a missing id, ordinal or group takes the
 * general default. An id of 0 is kept, as just null and undefined are replaced.
 */
const readProperty = <Name extends PropertyName>(
  name: Name,
  received: OrderParamsAdditionalProperty,
  initialValue: AdditionalPropertyValues[Name],
) => ({
  id: received.id ?? DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_ID,
  name,
  value: ADDITIONAL_PROPERTY_CODECS[name].read(received, initialValue),
  ordinal: received.ordinal ?? DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_ORDINAL,
  propertyGroup: received.propertyGroup ?? DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTY_PROPERTY_GROUP,
});

type ParseInput = {
  orderParamsAdditionalProperties: readonly (OrderParamsAdditionalProperty | null)[] | null | undefined;
  /** What stands where the list says nothing, or nothing usable. */
  initialOrderParamsAdditionalPropertiesObject?: OrderParamsAdditionalPropertiesObject;
  onFailure?: FailureListener;
};

/** The additional properties by name, out of the list that the server sends. */
export const parseOrderParamsAdditionalProperties = ({
  orderParamsAdditionalProperties: received,
  initialOrderParamsAdditionalPropertiesObject: initial = DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT,
  onFailure,
}: ParseInput): OrderParamsAdditionalPropertiesObject => {
  // A fresh object, so the shared defaults are not written to.
  let properties = { ...initial };
  try {
    for (const property of valueIsArrayAndHasLength(received) ? received : []) {
      if (!property || !isPropertyName(property.name)) continue;
      const { name } = property;
      // The fallback is the initial value, not one read earlier in the loop: if comments come as
      // 'днём' and then as null, the initial text returns.
      properties = { ...properties, [name]: readProperty(name, property, initial[name].value) };
    }
  } catch (error) {
    // What was read before the error stays; the other properties keep their initial values.
    reportFailure(
      'Произошла ошибка при получении объекта дополнительных параметров заявки из массива. parseOrderParamsAdditionalProperties.',
      error,
      onFailure,
    );
  }
  return properties;
};

type EncodeInput = {
  orderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
  onFailure?: FailureListener;
};

/** The list that the server takes. It always names every property, so that a property can be emptied. */
export const getOrderParamsAdditionalPropertiesFromObject = ({
  orderParamsAdditionalPropertiesObject: properties,
  onFailure,
}: EncodeInput): OrderParamsAdditionalProperty[] => {
  // Declared outside the try so that the part already written can still be returned.
  const list: OrderParamsAdditionalProperty[] = [];
  try {
    // One unreadable property ends the whole loop, not just its own step.
    for (const name of PROPERTY_NAMES) list.push(writeProperty(properties, name));
  } catch (error) {
    // The list returned after this is incomplete. Whoever saves it should pass onFailure and hold
    // back when it is called.
    reportFailure(
      'Произошла ошибка при получении массива дополнительных свойств заявки из объекта. getOrderParamsAdditionalPropertiesFromObject.',
      error,
      onFailure,
    );
  }
  return list;
};

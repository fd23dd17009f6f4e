/*
 * Puts new values into additional properties by name and returns a new object; the one passed in
 * stays as it was.
 */
import type { AdditionalPropertyValues, OrderParamsAdditionalPropertiesObject } from '../constants';

/** Each property keeps all but its value. */
export const withPropertyValues = (
  properties: OrderParamsAdditionalPropertiesObject,
  values: Partial<AdditionalPropertyValues>,
): OrderParamsAdditionalPropertiesObject => {
  // A name given with undefined does overwrite the value; leave a name out to keep it.
  const changed = Object.entries(values).map(([name, value]) => [
    name,
    { ...properties[name as keyof AdditionalPropertyValues], value },
  ]);
  return { ...properties, ...Object.fromEntries(changed) };
};

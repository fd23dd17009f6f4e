import type { AdditionalPropertyValues, OrderParamsAdditionalPropertiesObject } from '../src/api';
import { DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES_OBJECT as DEFAULTS } from '../src/orderParams/constants';

/** The additional properties of an order that has only these, for tests. */
export const propertiesWith = (values: Partial<AdditionalPropertyValues>): OrderParamsAdditionalPropertiesObject => {
  const properties = Object.entries(values).map(([name, value]) => [
    name,
    { ...DEFAULTS[name as keyof AdditionalPropertyValues], value },
  ]);
  return { ...DEFAULTS, ...Object.fromEntries(properties) };
};

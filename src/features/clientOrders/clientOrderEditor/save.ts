import {
  type ExistingOrderParams,
  editOrderMiddleware,
  type NamedItem,
  type OrderParamsAdditionalPropertiesObject,
  type OrderParamsAdditionalProperty,
} from '../../../api';
import { deepEqual } from '../../../app/store';
import {
  getOrderParamsAdditionalPropertiesFromObject,
  getOrderParamsInformationField,
  getOrderParamsPurposeField,
  parseOrderParamsAdditionalProperties,
} from '../../../orderParams';
import { AbortRequestError } from '../../../services';
import { additions, divisions, getOfferInputs, type List } from './lists';
import type { ClientOrderEditorState } from './state';

export const SAVE_FAILURE = 'Произошла ошибка редактирования заявки.';

export type EditedOrder = {
  editableOrderParams: ExistingOrderParams;
  editableOrderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
};

/** What could be read or written only in part must not replace what the server holds. */
const onFailure = (cause: unknown) => {
  throw new Error(SAVE_FAILURE, { cause });
};

/**
 * The properties as they travel. One that nobody has changed goes back as it came, even where this version can't read it,
 * and so does one that this version doesn't know.
 */
const getSentProperties = (
  stored: unknown,
  properties: OrderParamsAdditionalPropertiesObject,
): OrderParamsAdditionalProperty[] => {
  if (stored && !Array.isArray(stored)) onFailure(stored);
  const received: OrderParamsAdditionalProperty[] = Array.isArray(stored) ? stored.filter(Boolean) : [];
  const unchanged = parseOrderParamsAdditionalProperties({ orderParamsAdditionalProperties: received, onFailure });
  const written = getOrderParamsAdditionalPropertiesFromObject({
    orderParamsAdditionalPropertiesObject: properties,
    onFailure,
  });
  const isChanged = (name: string) => {
    const key = name as keyof OrderParamsAdditionalPropertiesObject;
    return !deepEqual(unchanged[key].value, properties[key].value);
  };
  const receivedByName = new Map(received.map((property) => [property.name, property]));
  const names = new Set(written.map(({ name }) => name));
  return [
    ...written.map(
      (property) => (isChanged(property.name) ? undefined : receivedByName.get(property.name)) ?? property,
    ),
    ...received.filter(({ name }) => !names.has(name)),
  ];
};

type Offer = Pick<ClientOrderEditorState, 'additions' | 'divisions'>;
type OfferInputs = NonNullable<ReturnType<typeof getOfferInputs>>;

/** What the order's subject offers, as far as the order has chosen of it: teachers read the names. */
const loadOffer = async (order: ExistingOrderParams, known: Offer): Promise<Offer> => {
  const load = (
    ids: readonly number[],
    items: Offer['additions'],
    { request, failure }: List<OfferInputs, NamedItem[]>,
  ) => {
    if (items || !ids.length) return items;
    const inputs = getOfferInputs(order);
    if (!inputs) throw new Error(failure);
    return request(inputs);
  };
  const [loadedAdditions, loadedDivisions] = await Promise.all([
    load(order.subjectAdditionIds, known.additions, additions),
    load(order.subjectDivisionIds, known.divisions, divisions),
  ]);
  return { additions: loadedAdditions, divisions: loadedDivisions };
};

/**
 * Gives the order as the server has stored it. `known` is what is already known of its subject's offer. Nothing is sent for
 * a client who has signed out meanwhile.
 */
export const saveOrder = async (
  { editableOrderParams: orderParams, editableOrderParamsAdditionalPropertiesObject: properties }: EditedOrder,
  known: Offer,
  isSameUser: () => boolean,
) => {
  const order = { orderParams, orderParamsAdditionalPropertiesObject: properties, onFailure };
  const information = getOrderParamsInformationField(order);
  const additionalProperties = getSentProperties(orderParams.additionalProperties, properties);
  const purpose = getOrderParamsPurposeField({ ...order, ...(await loadOffer(orderParams, known)) });
  if (!isSameUser()) throw new AbortRequestError('после выхода');
  const { success, editableOrder, errorMessage } = await editOrderMiddleware({
    editableOrderParams: { ...orderParams, information, purpose, additionalProperties },
  });
  if (!success || !editableOrder) throw new Error(errorMessage || SAVE_FAILURE);
  return editableOrder;
};

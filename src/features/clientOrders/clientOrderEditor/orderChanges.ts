import type {
  AdditionalPropertyValues,
  ExistingOrderParams,
  OrderParams,
  RemoteExistingOrderParams,
} from '../../../api';
import {
  getExistingOrderParamsFromRemoteExistingOrderParams,
  parseOrderParamsAdditionalProperties,
  withPropertyValues,
} from '../../../orderParams';
import type { FieldName } from './fields';
import { getClientOrderEditorFieldsRoadmap } from './roadmap';
import type { ClientOrderEditorState, LoadedEditorState } from './state';

const NOTHING_OF_THE_REGION = {
  districts: null,
  district: null,
  districtSearchTerm: '',
  addresses: null,
  addressSearchTerm: '',
} satisfies Partial<ClientOrderEditorState>;

const NOTHING_OF_THE_SUBJECT = { additions: null, divisions: null } satisfies Partial<ClientOrderEditorState>;

/**
 * The lists that the order of `after` can't choose from, since they belong to the one of `before`, go at once: the new
 * ones may be long in coming, or fail.
 */
export const withoutFormerLists = <State extends ClientOrderEditorState>(
  before: ClientOrderEditorState,
  after: State,
) => {
  const [former, order] = [before.editableOrderParams, after.editableOrderParams];
  if (!former || !order) return after;
  const isSameRegion = former.areaId === order.areaId;
  const isSameSubject = former.subjectId === order.subjectId && former.pupilCategoryId === order.pupilCategoryId;
  return {
    ...after,
    ...(isSameRegion ? {} : NOTHING_OF_THE_REGION),
    ...(isSameSubject ? {} : NOTHING_OF_THE_SUBJECT),
  };
};

export const withOrder = (state: LoadedEditorState, changes: Partial<OrderParams>): LoadedEditorState =>
  withoutFormerLists(state, { ...state, editableOrderParams: { ...state.editableOrderParams, ...changes } });

export const withProperties = (
  state: LoadedEditorState,
  values: Partial<AdditionalPropertyValues>,
): LoadedEditorState => ({
  ...state,
  editableOrderParamsAdditionalPropertiesObject: withPropertyValues(
    state.editableOrderParamsAdditionalPropertiesObject,
    values,
  ),
});

export const readProperties = ({ additionalProperties }: ExistingOrderParams) =>
  parseOrderParamsAdditionalProperties({ orderParamsAdditionalProperties: additionalProperties });

/** An order that came from the server, with the editor at its first field. Without such a field nothing is taken. */
export const takeOrder = (
  state: ClientOrderEditorState,
  remoteExistingOrderParams: RemoteExistingOrderParams,
  initialField: FieldName,
): LoadedEditorState | undefined => {
  const editableOrderParams = getExistingOrderParamsFromRemoteExistingOrderParams({ remoteExistingOrderParams });
  const fieldsRoadmap = getClientOrderEditorFieldsRoadmap({ initialField, orderParams: editableOrderParams });
  const [field] = fieldsRoadmap;
  if (!field) return undefined;
  return withoutFormerLists(state, {
    ...state,
    storedOrderParams: editableOrderParams,
    editableOrderParams,
    editableOrderParamsAdditionalPropertiesObject: readProperties(editableOrderParams),
    sentComments: [],
    initialField,
    fieldsRoadmap,
    field,
    fieldIndex: 0,
  });
};

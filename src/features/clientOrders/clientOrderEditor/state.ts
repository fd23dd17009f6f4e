import type {
  AddressSuggestion,
  AreaData,
  DistrictData,
  ExistingOrderParams,
  InstitutionData,
  NamedItem,
  OrderParamsAdditionalPropertiesObject,
} from '../../../api';
import { type FieldName, type FieldWeights, fieldsRoadmapCompareValuesMap } from './fields';

/** What the editor loads and saves. Each has its two fields: `loadingAreas` and `errorLoadingAreas`. */
export type LoadName =
  | 'Additions'
  | 'Addresses'
  | 'Areas'
  | 'CurrentArea'
  | 'Districts'
  | 'Divisions'
  | 'EditableOrderParams'
  | 'EditingOrder'
  | 'EducationalInstitutions';

type Loads = { [Name in LoadName as `loading${Name}`]: boolean } & {
  [Name in LoadName as `errorLoading${Name}`]: Error | null;
};

export type ClientOrderEditorState = Loads & {
  /** What was typed to find something, or the name of what was chosen. */
  addressSearchTerm: string;
  educationInstitutionSearchTerm: string;
  /** The texts of the last searches: one begins only once the typing rests. */
  searchedAddressTerm: string;
  searchedInstitutionTerm: string;
  districtSearchTerm: string;
  areaSearchTerm: string;

  addresses: readonly AddressSuggestion[] | null;
  educationalInstitutions: readonly InstitutionData[] | null;
  /** Of the order's region. */
  districts: readonly DistrictData[] | null;
  areas: readonly AreaData[] | null;
  /** What the order's subject offers to its pupil category. */
  additions: readonly NamedItem[] | null;
  divisions: readonly NamedItem[] | null;

  /** Chosen in the editor; the order that was loaded has only their ids. */
  district: DistrictData | null;
  area: AreaData | null;

  /** The order as the server last told it. What differs from it has been changed here. */
  storedOrderParams: ExistingOrderParams | null;
  editableOrderParams: ExistingOrderParams | null;
  editableOrderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject | null;
  /** Since the last answer: the server may have any of them, though a save has failed. */
  sentComments: readonly string[];

  /** The field that the editor was opened for, and the one that it shows: that at the index in the roadmap. */
  initialField: FieldName | null;
  field: FieldName | null;
  fieldIndex: number;
  fieldsRoadmap: readonly FieldName[];
  fieldsRoadmapCompareValuesMap: FieldWeights;
};

export const USE_CLIENT_ORDER_EDITOR_INITIAL_STATE: Readonly<ClientOrderEditorState> = {
  addressSearchTerm: '',
  addresses: null,
  loadingAddresses: false,
  errorLoadingAddresses: null,
  educationInstitutionSearchTerm: '',
  searchedAddressTerm: '',
  searchedInstitutionTerm: '',
  // The search begins with the field, so that the list never shows as empty before.
  loadingEducationalInstitutions: true,
  errorLoadingEducationalInstitutions: null,
  educationalInstitutions: null,
  districts: null,
  loadingDistricts: false,
  errorLoadingDistricts: null,
  districtSearchTerm: '',
  district: null,
  loadingAreas: false,
  errorLoadingAreas: null,
  areas: null,
  loadingCurrentArea: false,
  errorLoadingCurrentArea: null,
  area: null,
  areaSearchTerm: '',
  loadingAdditions: false,
  errorLoadingAdditions: null,
  loadingDivisions: false,
  errorLoadingDivisions: null,
  loadingEditingOrder: false,
  errorLoadingEditingOrder: null,
  loadingEditableOrderParams: false,
  errorLoadingEditableOrderParams: null,
  additions: null,
  divisions: null,
  storedOrderParams: null,
  editableOrderParams: null,
  editableOrderParamsAdditionalPropertiesObject: null,
  sentComments: [],
  initialField: null,
  field: null,
  fieldIndex: 0,
  fieldsRoadmap: [],
  fieldsRoadmapCompareValuesMap,
};

export type LoadedEditorState = ClientOrderEditorState & {
  storedOrderParams: ExistingOrderParams;
  editableOrderParams: ExistingOrderParams;
  editableOrderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
};

export const isOrderLoaded = (state: ClientOrderEditorState): state is LoadedEditorState =>
  state.storedOrderParams !== null &&
  state.editableOrderParams !== null &&
  state.editableOrderParamsAdditionalPropertiesObject !== null;

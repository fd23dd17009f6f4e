import { getSortedDistrictsByTypeAndName, valueIsString } from '../../../orderParams';
import type { EditorAction, EditorActionType, EditorPayloads } from './actions';
import { choices } from './choices';
import { takeOrder } from './orderChanges';
import { renewOrder } from './renewal';
import { getClientOrderEditorFieldsRoadmap } from './roadmap';
import {
  type ClientOrderEditorState,
  isOrderLoaded,
  type LoadedEditorState,
  type LoadName,
  USE_CLIENT_ORDER_EDITOR_INITIAL_STATE,
} from './state';

type State = ClientOrderEditorState;
type Change<Payload> = (state: State, payload: Payload) => State;
type Changes<Type extends EditorActionType = EditorActionType> = { [Key in Type]: Change<EditorPayloads[Key]> };

const started = (load: LoadName) => (state: State) => ({
  ...state,
  [`loading${load}`]: true,
  [`errorLoading${load}`]: null,
});

const failed =
  (load: LoadName) =>
  (state: State, { error }: { error: Error }) => ({
    ...state,
    [`loading${load}`]: false,
    [`errorLoading${load}`]: error,
  });

/** Without an order there is nothing to choose for, and no way to go. */
const whenLoaded =
  <Payload>(change: (state: LoadedEditorState, payload: Payload) => State): Change<Payload> =>
  (state, payload) =>
    isOrderLoaded(state) ? change(state, payload) : state;

/** What the load brings has the names of the state's fields. */
const loaded =
  (load: LoadName) =>
  (state: State, brought?: Partial<State>): State => ({ ...state, ...brought, [`loading${load}`]: false });

const loads = {
  LOADING_EDITABLE_ORDER_PARAMS_START: started('EditableOrderParams'),
  LOADING_EDITABLE_ORDER_PARAMS_ERROR: failed('EditableOrderParams'),
  LOADING_EDITABLE_ORDER_PARAMS_SUCCESS: (state, { editableOrderParams, initialField }) => {
    const taken = takeOrder(state, editableOrderParams, initialField);
    // A save that was under way is no longer this order's.
    return taken
      ? { ...taken, loadingEditableOrderParams: false, loadingEditingOrder: false, errorLoadingEditingOrder: null }
      : state;
  },

  LOADING_EDIT_ORDER_START: whenLoaded((state) => ({
    ...started('EditingOrder')(state),
    sentComments: [...state.sentComments, state.editableOrderParamsAdditionalPropertiesObject.comments.value],
  })),
  LOADING_EDIT_ORDER_ERROR: failed('EditingOrder'),
  LOADING_EDIT_ORDER_SUCCESS: (state, { editableOrderParams }) => {
    const taken = valueIsString(state.initialField) && takeOrder(state, editableOrderParams, state.initialField);
    return taken ? { ...taken, loadingEditingOrder: false } : state;
  },

  LOADING_ADDITIONS_START: started('Additions'),
  LOADING_ADDITIONS_ERROR: failed('Additions'),
  LOADING_ADDITIONS_SUCCESS: loaded('Additions'),
  LOADING_DIVISIONS_START: started('Divisions'),
  LOADING_DIVISIONS_ERROR: failed('Divisions'),
  LOADING_DIVISIONS_SUCCESS: loaded('Divisions'),
  LOADING_AREAS_START: started('Areas'),
  LOADING_AREAS_ERROR: failed('Areas'),
  LOADING_AREAS_SUCCESS: loaded('Areas'),
  LOADING_CURRENT_AREA_START: started('CurrentArea'),
  LOADING_CURRENT_AREA_ERROR: failed('CurrentArea'),
  LOADING_CURRENT_AREA_SUCCESS: loaded('CurrentArea'),
  LOADING_DISTRICTS_START: started('Districts'),
  LOADING_DISTRICTS_ERROR: failed('Districts'),
  LOADING_DISTRICTS_SUCCESS: (state, { districts }) =>
    loaded('Districts')(state, { districts: getSortedDistrictsByTypeAndName(districts) }),
  LOADING_ADDRESSES_START: (state) => ({
    ...started('Addresses')(state),
    searchedAddressTerm: state.addressSearchTerm,
  }),
  LOADING_ADDRESSES_ERROR: failed('Addresses'),
  LOADING_ADDRESSES_SUCCESS: loaded('Addresses'),
  LOADING_EDUCATIONAL_INSTITUTIONS_START: (state) => ({
    ...started('EducationalInstitutions')(state),
    searchedInstitutionTerm: state.educationInstitutionSearchTerm,
  }),
  LOADING_EDUCATIONAL_INSTITUTIONS_ERROR: failed('EducationalInstitutions'),
  LOADING_EDUCATIONAL_INSTITUTIONS_SUCCESS: loaded('EducationalInstitutions'),
} satisfies Partial<Changes>;

const move = (steps: number) =>
  whenLoaded<undefined>((state) => {
    const fieldIndex = state.fieldIndex + steps;
    const field = state.fieldsRoadmap[fieldIndex];
    return valueIsString(field) ? { ...state, field, fieldIndex } : state;
  });

const getRoadmap = ({ editableOrderParams }: LoadedEditorState, initialField: string) =>
  getClientOrderEditorFieldsRoadmap({ initialField, orderParams: editableOrderParams });

const moves = {
  RENEW_EDITABLE_ORDER_PARAMS: whenLoaded((state, { editableOrderParams }) => renewOrder(state, editableOrderParams)),
  SET_INITIAL_FIELD: whenLoaded((state, { initialField }) => {
    const fieldsRoadmap = getRoadmap(state, initialField);
    return { ...state, initialField, fieldsRoadmap, field: fieldsRoadmap[0] ?? null, fieldIndex: 0 };
  }),
  // The fields that come and go with a choice stand behind the field of that choice.
  CALCULATE_FIELDS_ROADMAP: whenLoaded((state) =>
    state.initialField === null || state.field === null
      ? state
      : { ...state, fieldsRoadmap: getRoadmap(state, state.initialField) },
  ),
  NEXT_FIELD: move(1),
  PREV_FIELD: move(-1),
  RESET: () => ({ ...USE_CLIENT_ORDER_EDITOR_INITIAL_STATE }),
} satisfies Partial<Changes>;

const searchTerms = {
  SET_ADDRESS_SEARCH_TERM: (state, { searchTerm }) => ({ ...state, addressSearchTerm: searchTerm }),
  SET_DISTRICT_SEARCH_TERM: (state, { searchTerm }) => ({ ...state, districtSearchTerm: searchTerm }),
  SET_AREA_SEARCH_TERM: (state, { searchTerm }) => ({ ...state, areaSearchTerm: searchTerm }),
  SET_EDUCATION_INSTITUTION_SEARCH_TERM: (state, { searchTerm }) => ({
    ...state,
    educationInstitutionSearchTerm: searchTerm,
  }),
} satisfies Partial<Changes>;

const changes: Changes<Exclude<EditorActionType, keyof typeof choices>> = { ...loads, ...moves, ...searchTerms };

const isChoice = (type: string): type is keyof typeof choices => Object.hasOwn(choices, type);

/** All that changes the editor. */
export const useClientOrderEditorReducer = (
  state: State = USE_CLIENT_ORDER_EDITOR_INITIAL_STATE,
  { type, payload }: EditorAction,
): State => {
  // The types can't tell that the payload belongs to the change that is looked up.
  if (isChoice(type)) return whenLoaded(choices[type] as Change<typeof payload>)(state, payload);
  if (!Object.hasOwn(changes, type)) throw new Error('useClientOrder reducer error');
  return (changes[type] as Change<typeof payload>)(state, payload);
};

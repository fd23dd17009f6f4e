import {
  getAddressesMiddleware,
  getAreasMW,
  getCurrentAreaMiddleware,
  getDistrictsShortMW,
  getEducationalInstitutionsMiddleware,
  getSubjectAdditionsMiddleware,
  getSubjectDivisionsMW,
  type OrderParams,
} from '../../../api';
import { valueIsNumber } from '../../../orderParams';
import { CacheExpirationTime } from '../../../services';
import type { EditorAction, LoadActionPrefix } from './actions';
import { type ClientOrderEditorState, isOrderLoaded } from './state';

export type List<Inputs, Reply> = {
  prefix: LoadActionPrefix;
  /** What the list depends on; nothing while there is nothing to ask for. */
  getInputs: (state: ClientOrderEditorState) => Inputs | undefined;
  request: (inputs: Inputs) => Promise<Reply>;
  succeed: (reply: Reply) => EditorAction[];
  /** Said of a failure that has no words of its own. */
  failure: string;
  /** How long the inputs must have stayed the same. */
  delay?: number;
  isLogged?: boolean;
};

const list = <Inputs, Reply>(settings: List<Inputs, Reply>) => settings;

const SEARCH_DELAY = 500;
/** Finds something to begin with. */
const ANY_STREET = 'ул.';

export const getOfferInputs = (order: Pick<OrderParams, 'subjectId' | 'pupilCategoryId'> | null) =>
  order && valueIsNumber(order.subjectId)
    ? { subjectId: order.subjectId, categoryId: order.pupilCategoryId }
    : undefined;

const getAreaId = ({ editableOrderParams }: ClientOrderEditorState) =>
  valueIsNumber(editableOrderParams?.areaId) ? editableOrderParams.areaId : undefined;

export const additions = list({
  prefix: 'LOADING_ADDITIONS',
  getInputs: ({ editableOrderParams }) => getOfferInputs(editableOrderParams),
  request: (inputs) => getSubjectAdditionsMiddleware(inputs),
  succeed: (additions) => [{ type: 'LOADING_ADDITIONS_SUCCESS', payload: { additions } }],
  failure: 'Произошла ошибка загрузки дополнений предметов.',
});

export const divisions = list({
  prefix: 'LOADING_DIVISIONS',
  getInputs: ({ editableOrderParams }) => getOfferInputs(editableOrderParams),
  request: (inputs) => getSubjectDivisionsMW(inputs),
  succeed: (divisions) => [{ type: 'LOADING_DIVISIONS_SUCCESS', payload: { divisions } }],
  failure: 'Произошла ошибка загрузки разделов предметов.',
  isLogged: false,
});

export const areas = list({
  prefix: 'LOADING_AREAS',
  getInputs: () => ({}),
  request: () => getAreasMW({ cacheParams: { expiresIn: CacheExpirationTime.Session } }),
  succeed: (areas) => [{ type: 'LOADING_AREAS_SUCCESS', payload: { areas } }],
  failure: 'Произошла ошибка при загрузке данных регионов.',
});

/** Where the device is matters only while the order has no region. */
export const currentArea = list({
  prefix: 'LOADING_CURRENT_AREA',
  getInputs: (state) => (isOrderLoaded(state) && getAreaId(state) === undefined ? {} : undefined),
  request: () => getCurrentAreaMiddleware(),
  succeed: (area) => [
    ...(area ? [{ type: 'SET_AREA' as const, payload: { area } }] : []),
    { type: 'LOADING_CURRENT_AREA_SUCCESS' },
  ],
  failure: 'Произошла ошибка при загрузке данных текущего региона.',
});

export const districts = list({
  prefix: 'LOADING_DISTRICTS',
  getInputs: (state) => {
    const areaId = getAreaId(state);
    return areaId === undefined ? undefined : { areaId };
  },
  request: (inputs) => getDistrictsShortMW(inputs),
  succeed: (districts) => [{ type: 'LOADING_DISTRICTS_SUCCESS', payload: { districts } }],
  failure: 'Произошла ошибка при загрузке районов.',
});

export const addresses = list({
  prefix: 'LOADING_ADDRESSES',
  getInputs: (state) => {
    const areaId = getAreaId(state);
    return areaId === undefined ? undefined : { searchTerm: state.addressSearchTerm, areaId };
  },
  request: ({ searchTerm, areaId }) => getAddressesMiddleware({ query: searchTerm || ANY_STREET, areaId }),
  succeed: (addresses) => [{ type: 'LOADING_ADDRESSES_SUCCESS', payload: { addresses } }],
  failure: 'Произошла ошибка при загрузке данных адреса.',
  delay: SEARCH_DELAY,
});

export const educationalInstitutions = list({
  prefix: 'LOADING_EDUCATIONAL_INSTITUTIONS',
  getInputs: ({ educationInstitutionSearchTerm }) => ({ query: educationInstitutionSearchTerm }),
  request: (inputs) => getEducationalInstitutionsMiddleware(inputs),
  succeed: (educationalInstitutions) => [
    { type: 'LOADING_EDUCATIONAL_INSTITUTIONS_SUCCESS', payload: { educationalInstitutions } },
  ],
  failure: 'Произошла ошибка при загрузке поиска учебных заведений.',
  delay: SEARCH_DELAY,
});

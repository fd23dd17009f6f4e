/*
 * Runs the wizard's controls for region, district and travel distance against a sandbox server and
 * a stubbed geolocation. Each test opens its own wizard on a fresh store, calls the controls as
 * the screens would, and then reads the outcome from the state. The tests of the device's position
 * differ in when and how it answers; the last one follows a chain of region changes, where each
 * step builds on the state left by the one before.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connect } from '../../../../sandbox/connect';
import { createPlainStore } from '../../../app/store';
import { YesNo } from '../../../enums';
import { createWizardControls } from './createOrder';
import { changeAnswers } from './inSight';
import { CREATE_ORDER_STATE } from './state';

const DISTRICTS = '/api/districts/short';
const PETERSBURG = { latitude: 59.9, longitude: 30.4 };

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox();
  connect(sandbox);
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

type Tell = (fix: { coords: typeof PETERSBURG }) => void;

/** The device tells where it is when `onAsk` does. */
const locate = (onAsk: (tell: Tell, fail: (error: Error) => void) => void) =>
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition: onAsk } });

const openWizard = () => {
  const [getState, setState] = createPlainStore()(CREATE_ORDER_STATE, changeAnswers);
  const { areaControls, districtControls, travelDistanceToThePupilControls } = createWizardControls(getState, setState);
  // Takes a position in the sandbox's list, not an id. The ids run one ahead: position 1 is the
  // region with id 2, hence `pickArea(1)` goes with `loadDistricts(2)`.
  const pickArea = (position: number) => {
    const area = sandbox.world.areas[position];
    if (area) areaControls.setArea(area);
    return area;
  };
  // `getState` is handed out as a function, so that a test sees the state as it is after each
  // step.
  return { getState, pickArea, ...areaControls, ...districtControls, ...travelDistanceToThePupilControls };
};

test.each<[string, Parameters<typeof locate>[0], string]>([
  ['where the device is', (tell) => tell({ coords: PETERSBURG }), 'Санкт-Петербург'],
  ['Moscow when the sea is all around', (tell) => tell({ coords: { latitude: 0, longitude: 0 } }), 'Москва'],
  ['Moscow when the client forbids it', (_tell, fail) => fail(new Error('denied')), 'Москва'],
])('the region is %s', async (_what, onAsk, cityName) => {
  locate(onAsk);
  const { getState, loadCurrentArea } = openWizard();
  await loadCurrentArea();
  expect(getState()).toMatchObject({ area: { cityName }, loadingCurrentArea: false });
});

test('a device that says nothing is not waited for', async () => {
  // The fake clock has to be in place before the load starts: a timer set on the real clock would
  // not move with it.
  vi.useFakeTimers();
  locate(() => {});
  const { getState, loadCurrentArea } = openWizard();
  // Not awaited yet, since the device stays silent and the clock moves only on the next line.
  const guessing = loadCurrentArea();
  await vi.advanceTimersByTimeAsync(30_000);
  await guessing;
  expect(getState()).toMatchObject({ area: { cityName: 'Москва' }, loadingCurrentArea: false });
});

test('a late position leaves the region that the client has picked', async () => {
  // Holds the device's answer back: the stub stores the callback here, and the test calls it once
  // the client has picked a region.
  let tell: Tell = () => {};
  locate((onFound) => {
    tell = onFound;
  });
  const { getState, pickArea, loadCurrentArea } = openWizard();
  const guessing = loadCurrentArea();
  // Picking ends the loading at once, though the device has not answered yet. The answer that
  // follows must then change nothing.
  const picked = pickArea(3);
  expect(getState().loadingCurrentArea).toBe(false);
  tell({ coords: PETERSBURG });
  await guessing;
  expect(getState().area).toEqual(picked);
});

test('a new region asks for its districts anew, whatever became of the last ones', async () => {
  const { getState, pickArea, loadDistricts, setDistrict, setTravelDistanceOfThePupil } = openWizard();
  pickArea(0);
  await loadDistricts(1);
  const [district] = getState().districts;
  if (district) setDistrict(district);
  setTravelDistanceOfThePupil('До 15 минут в пути');
  expect(getState()).toMatchObject({ districtSearchTerm: district?.name, orderParams: { districtId: district?.id } });

  // Everything tied to the old region goes with it: the district, its search text, the travel
  // distance and the wish for teachers nearby.
  pickArea(1);
  expect(getState()).toMatchObject({
    district: undefined,
    districtSearchTerm: '',
    orderParams: { areaId: 2, districtId: null },
    orderParamsAdditionalPropertiesObject: {
      travelDistanceOfThePupil: { value: '' },
      showTeachersNearbyPupil: { value: YesNo.NOT_SET },
    },
  });
  // The failed request must neither reject nor leave the first region's districts in the list.
  sandbox.next(DISTRICTS, { status: 500 });
  await loadDistricts(2);
  expect(getState()).toMatchObject({ districts: [], loadingDistricts: false });

  // A load that succeeds also clears the error of the failed one.
  pickArea(3);
  await loadDistricts(4);
  expect(getState().errorLoadingDistricts).toBeNull();
  expect(getState().districts.length).toBeGreaterThan(0);
});

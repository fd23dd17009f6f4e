import { type AreaData, type DistrictData, getCurrentAreaMiddleware, getDistrictsShortMW } from '../../../../api';
import { AppEvents, emit } from '../../../../app/events';
import { YesNo } from '../../../../enums';
import { CacheExpirationTime } from '../../../../services';
import { withAnswer } from '../answers';
import type { GetCreateOrderState, SetCreateOrderState } from '../state';
import { Step } from '../steps';
import { createLoad, createRuns, toError } from './load';

const settings = { abortUnfinished: true, cacheParams: { expiresIn: CacheExpirationTime.Session } };

/** For whom the device doesn't tell where he is. */
const DEFAULT_AREA: AreaData = {
  id: 1,
  cityName: 'Москва',
  name: 'Москва и Московская область',
  regionName: 'Московская область',
  nameGen: '',
  namePrep: '',
  timeZone: 0,
};

/** Enough to answer the device's question whether it may tell. */
const LONGEST_GUESS = 10_000;

const tooLate = () =>
  new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error('Местоположение не определилось вовремя')), LONGEST_GUESS);
  });

/** Where the client is. */
export const createPlaceControls = (getState: GetCreateOrderState, setState: SetCreateOrderState) => {
  const guesses = createRuns(getState);
  const districtLoad = createLoad<DistrictData[]>(getState, setState, {
    toFlags: (loadingDistricts, errorLoadingDistricts) => ({ loadingDistricts, errorLoadingDistricts, districts: [] }),
    withReply: (state, districts) => ({ ...state, districts }),
  });

  /** The way between pupil and teacher is asked anew: it belongs to the former region. */
  const setArea = (area: AreaData) => {
    // Who picks a region himself needs no guess.
    guesses.cancel();
    setState((state) => {
      if (area.id === state.orderParams.areaId) return state;
      const answered = withAnswer(state, {
        step: Step.AreaDistrict,
        orderParams: { areaId: area.id, districtId: null },
        properties: { showTeachersNearbyPupil: YesNo.NOT_SET, pupilAddress: null, travelDistanceOfThePupil: '' },
      });
      return {
        ...answered,
        stepsValidity: { ...answered.stepsValidity, [Step.Area]: undefined },
        loadingCurrentArea: false,
        area,
        district: undefined,
        districtSearchTerm: '',
      };
    });
  };

  return {
    areaControls: {
      setArea,
      /** Guesses the region from the device's position. */
      loadCurrentArea: async () => {
        const isCurrent = guesses.start();
        setState({ loadingCurrentArea: true, errorLoadingCurrentArea: null });
        try {
          const area = await Promise.race([getCurrentAreaMiddleware(), tooLate()]);
          if (isCurrent()) setArea(area ?? DEFAULT_AREA);
        } catch (error) {
          if (isCurrent()) {
            setArea(DEFAULT_AREA);
            setState({ errorLoadingCurrentArea: toError(error) });
          }
          emit(AppEvents.LOG_ERROR, error);
        }
      },
    },

    districtControls: {
      loadDistricts: (areaId: number) => districtLoad(() => getDistrictsShortMW({ areaId }, settings)),
      setDistrictSearchTerm: (districtSearchTerm: string) => setState({ districtSearchTerm }),
      setDistrict: (district: DistrictData) =>
        setState((state) => ({
          ...withAnswer(state, {
            step: Step.AreaDistrict,
            field: 'district',
            orderParams: { districtId: district.id },
            properties: { travelDistanceOfThePupil: '' },
          }),
          district,
          districtSearchTerm: district.name,
        })),
    },
  };
};

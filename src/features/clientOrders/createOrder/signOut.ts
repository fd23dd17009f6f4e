import { type CreateOrderState, getStateAnew } from './state';
import { getSteps } from './stepList';
import { Step } from './steps';

/**
 * What outlives a sign-out: the answers, but nothing that tells who gave them. Whoever goes on is asked for his name and
 * phone. Lists and counts are loaded anew, and an order that was made is its client's.
 */
export const withoutClient = (state: CreateOrderState): CreateOrderState => {
  if (state.createOrderResponse) return getStateAnew(state);
  const stepsFilterFlags = { ...state.stepsFilterFlags, withPhoneField: true };
  const steps = getSteps({ ...state, stepsFilterFlags });
  return {
    ...getStateAnew(state),
    changed: state.changed,
    initialized: state.initialized,
    orderParams: {
      ...state.orderParams,
      contactName: '',
      studentName: '',
      phone: '',
      phoneVerificationHash: null,
    },
    orderParamsAdditionalPropertiesObject: state.orderParamsAdditionalPropertiesObject,
    steps,
    stepIndex: Math.min(state.stepIndex, steps.indexOf(Step.ContactName)),
    stepsFilterFlags,
    showRemoteLessonPlaceOffer: state.showRemoteLessonPlaceOffer,
    remoteLessonPlaceOfferShowed: state.remoteLessonPlaceOfferShowed,
    searchSubject: state.searchSubject,
    searchSubjectsSearchTerm: state.searchSubjectsSearchTerm,
    taughtSubjects: state.taughtSubjects,
    area: state.area,
    district: state.district,
    districtSearchTerm: state.districtSearchTerm,
    educationalInstitutionSearchTerm: state.educationalInstitutionSearchTerm,
    pupilAddressSearchTerm: state.pupilAddressSearchTerm,
    customPriceRange: state.customPriceRange,
  };
};

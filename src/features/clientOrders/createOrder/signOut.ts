import { withValues } from './answers';
import { type CreateOrderState, getStateAnew } from './state';
import { getSteps } from './stepList';
import { Step } from './steps';

/**
 * What outlives a sign-out: the answers, but nothing that tells who gave them or where he lives. Whoever goes on is
 * asked for it. Lists and counts are loaded anew, and an order that was made is its client's.
 */
export const withoutClient = (state: CreateOrderState): CreateOrderState => {
  if (state.createOrderResponse) return getStateAnew(state);
  const stepsFilterFlags = { ...state.stepsFilterFlags, withPhoneField: true };
  const steps = getSteps({ ...state, stepsFilterFlags });
  const firstForgotten = steps.findIndex((step) => step === Step.EducationalInstitution || step === Step.ContactName);
  const { orderParams, orderParamsAdditionalPropertiesObject } = withValues(
    state,
    { contactName: '', studentName: '', phone: '', phoneVerificationHash: null, districtId: null },
    { educationalInstitution: null, pupilAddress: null },
  );
  return {
    ...getStateAnew(state),
    changed: state.changed,
    initialized: state.initialized,
    orderParams,
    orderParamsAdditionalPropertiesObject,
    steps,
    stepIndex: Math.min(state.stepIndex, firstForgotten),
    stepsFilterFlags,
    showRemoteLessonPlaceOffer: state.showRemoteLessonPlaceOffer,
    remoteLessonPlaceOfferShowed: state.remoteLessonPlaceOfferShowed,
    searchSubject: state.searchSubject,
    searchSubjectsSearchTerm: state.searchSubjectsSearchTerm,
    taughtSubjects: state.taughtSubjects,
    area: state.area,
    customPriceRange: state.customPriceRange,
  };
};

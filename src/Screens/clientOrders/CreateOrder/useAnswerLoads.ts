import { type Slices, useSelector } from '../../../app/store';
import { Step } from '../../../features/clientOrders/createOrder';
import { SEARCH_DELAY, useStepLoad } from './useStepLoad';

const selectAnswers = ({ createOrder }: Slices) => {
  const { state, ...controls } = createOrder;
  const { searchSubjectControls, educationalInstitutionControls, showTeachersNearbyPupilAddressControls } = controls;
  return {
    startCount: state.startCount,
    initialized: state.initialized,
    step: state.steps[state.stepIndex],
    subjectId: state.orderParams.subjectId,
    pupilCategoryId: state.orderParams.pupilCategoryId,
    areaId: state.orderParams.areaId,
    subjectTerm: state.searchSubjectsSearchTerm,
    institutionTerm: state.educationalInstitutionSearchTerm,
    addressTerm: state.pupilAddressSearchTerm,
    loadSubjects: searchSubjectControls.loadSearchSubjects,
    loadInstitutions: educationalInstitutionControls.loadEducationalInstitutions,
    loadAddresses: showTeachersNearbyPupilAddressControls.loadPupilAddresses,
    loadCurrentArea: controls.areaControls.loadCurrentArea,
    loadDistricts: controls.districtControls.loadDistricts,
    loadDivisions: controls.subjectDivisionsControls.loadSubjectDivisions,
    loadAdditions: controls.subjectAdditionsControls.loadSubjectAdditions,
  };
};

/** Keeps loaded what the steps let choose from: by what is typed, by the place, the subject and the pupil. */
export const useAnswerLoads = () => {
  const { startCount, initialized, step, subjectId, pupilCategoryId, areaId, ...answers } = useSelector(selectAnswers);
  const { subjectTerm, institutionTerm, addressTerm } = answers;

  useStepLoad({
    isNeeded: initialized && step === Step.SearchSubject,
    values: [startCount, subjectTerm],
    load: () => answers.loadSubjects(subjectTerm),
    delay: SEARCH_DELAY,
  });
  useStepLoad({
    isNeeded: initialized && step === Step.EducationalInstitution,
    values: [startCount, institutionTerm],
    load: () => answers.loadInstitutions(institutionTerm),
    delay: SEARCH_DELAY,
  });
  useStepLoad({
    isNeeded: initialized && step === Step.ShowTeachersNearbyPupilAddress,
    values: [startCount, addressTerm, areaId],
    load: () => answers.loadAddresses(addressTerm, areaId),
    delay: SEARCH_DELAY,
  });

  useStepLoad({
    isNeeded: initialized && (step === Step.Area || step === Step.AreaDistrict),
    values: [startCount, areaId],
    load: () => (areaId === null ? answers.loadCurrentArea() : answers.loadDistricts(areaId)),
  });

  const details = { isNeeded: initialized, values: [startCount, subjectId, pupilCategoryId] };
  useStepLoad({ ...details, load: () => answers.loadDivisions({ subjectId, pupilCategoryId }) });
  useStepLoad({ ...details, load: () => answers.loadAdditions({ subjectId, pupilCategoryId }) });
};

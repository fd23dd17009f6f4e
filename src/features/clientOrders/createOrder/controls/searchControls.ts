import {
  type AddressSuggestion,
  getAddressesMiddleware,
  getEducationalInstitutionsMiddleware,
  getSearchSubjectsMiddleware,
  type InstitutionData,
  type SearchSubjectData,
} from '../../../../api';
import { KnowledgeLevelId, type YesNo } from '../../../../enums';
import { CacheExpirationTime } from '../../../../services';
import { UNANSWERED_ABOUT_PUPIL, withAnswer } from '../answers';
import { withSearchSubject } from '../searchSubject';
import type { GetCreateOrderState, SetCreateOrderState } from '../state';
import { Step } from '../steps';
import { createLoad } from './load';

const abortUnfinished = true;
const settings = { abortUnfinished, cacheParams: { expiresIn: CacheExpirationTime.Session } };

/** The answers that are searched for on the server, by what is typed. */
export const createSearchControls = (getState: GetCreateOrderState, setState: SetCreateOrderState) => {
  const subjectLoad = createLoad<SearchSubjectData[]>(getState, setState, {
    toFlags: (loadingSearchSubjects, errorLoadingSearchSubjects) => ({
      loadingSearchSubjects,
      errorLoadingSearchSubjects,
    }),
    withReply: (state, searchSubjects) => ({ ...state, searchSubjects }),
  });
  const institutionLoad = createLoad<InstitutionData[]>(getState, setState, {
    toFlags: (loadingEducationalInstitutions, errorLoadingEducationalInstitutions) => ({
      loadingEducationalInstitutions,
      errorLoadingEducationalInstitutions,
    }),
    withReply: (state, educationalInstitutions) => ({ ...state, educationalInstitutions }),
  });
  const addressLoad = createLoad<AddressSuggestion[]>(getState, setState, {
    toFlags: (loadingPupilAddresses, errorLoadingPupilAddresses) => ({
      loadingPupilAddresses,
      errorLoadingPupilAddresses,
    }),
    withReply: (state, pupilAddresses) => ({ ...state, pupilAddresses }),
  });

  return {
    searchSubjectControls: {
      setSearchSubjectsSearchTerm: (searchSubjectsSearchTerm: string) => setState({ searchSubjectsSearchTerm }),
      loadSearchSubjects: (pattern: string) => {
        setState({ searchedSubjectsTerm: pattern });
        return subjectLoad(() => getSearchSubjectsMiddleware({ pattern }, settings));
      },
      setSearchSubject: (searchSubject: SearchSubjectData) =>
        setState((state) =>
          withAnswer(withSearchSubject(state, searchSubject), {
            step: Step.SearchSubject,
            orderParams: { knowledgeLevel: KnowledgeLevelId.NOT_SET },
            properties: UNANSWERED_ABOUT_PUPIL,
          }),
        ),
    },

    educationalInstitutionControls: {
      setEducationalInstitutionSearchTerm: (educationalInstitutionSearchTerm: string) =>
        setState({ educationalInstitutionSearchTerm }),
      loadEducationalInstitutions: (query: string) => {
        setState({ searchedInstitutionTerm: query });
        return institutionLoad(() => getEducationalInstitutionsMiddleware({ query }, settings));
      },
      /** One of those found, or the typed text. */
      setEducationalInstitution: (educationalInstitution: InstitutionData | string) =>
        setState((state) => ({
          ...withAnswer(state, { step: Step.EducationalInstitution, properties: { educationalInstitution } }),
          educationalInstitutionSearchTerm:
            typeof educationalInstitution === 'string' ? educationalInstitution : educationalInstitution.name,
        })),
    },

    showTeachersNearbyPupilAddressControls: {
      setPupilAddressSearchTerm: (pupilAddressSearchTerm: string) => setState({ pupilAddressSearchTerm }),
      loadPupilAddresses: async (query: string, areaId: number | null) => {
        if (areaId === null) return;
        setState({ searchedAddressTerm: query });
        await addressLoad(() => getAddressesMiddleware({ query, areaId }, { abortUnfinished }));
      },
      setShowTeachersNearbyPupil: (showTeachersNearbyPupil: YesNo) =>
        setState((state) => {
          const { showTeachersNearbyPupil: former } = state.orderParamsAdditionalPropertiesObject;
          if (showTeachersNearbyPupil === former.value) return state;
          return withAnswer(state, {
            step: Step.ShowTeachersNearbyPupilAddress,
            properties: { showTeachersNearbyPupil, pupilAddress: null },
          });
        }),
      setPupilAddress: (pupilAddress: AddressSuggestion) =>
        setState((state) => ({
          ...withAnswer(state, {
            step: Step.ShowTeachersNearbyPupilAddress,
            field: 'pupilAddress',
            properties: { pupilAddress },
          }),
          pupilAddressSearchTerm: pupilAddress.value,
        })),
    },
  };
};

// The questionnaire that asks a new teacher for his profile: what its steps can do.

import {
  type AddressSuggestion,
  checkAddressMW,
  getKnowledgeLevelsMW,
  getPupilCategoriesMW,
  getTeacherEditInfoMW,
  type InstitutionData,
  type NamedItem,
  type SubjectData,
} from '../../../api';
import type { dayjs } from '../../../app/dates';
import { AppEvents, emit } from '../../../app/events';
import { createLatest } from '../../../app/latest';
import type { SetState } from '../../../app/store';
import type { TeacherStatus } from '../../../enums';
import { TeacherStatusName } from '../../../widgets/TeacherStatus';
import { toggleItemInList } from '../teacherEdit/rules';
import { DATE_FORMAT_TEMPLATE, type TeacherEditQuizSteps } from './constants';
import { createSave } from './save';
import type { TeacherEditQuizState as State } from './state';
import { getNextStep } from './steps';
import { stepValidation } from './validation';

/**
 * The answers that are lists of named items, which is what `toggleIn` can work on; a field of
 * another shape is refused by the type check.
 */
type ListField =
  | 'teachingSubjectDivisions'
  | 'teachingSubjectAdditions'
  | 'teachingSubjectCategories'
  | 'teachingSubjectKnowledgeLevels';

/**
 * The setters put answers into one flat state, from which `calcNextStep`, `validateStep` and
 * `save` read when they are called. An answer on which others depend resets them in the same
 * update. A new subject, for instance, starts with its division chosen if it has exactly one, and
 * with an empty list if it has none or several.
 */
export const createTeacherEditQuizControls = (getState: () => State, setState: SetState<State>) => {
  // Shared by all calls of `setAddress` on these controls; a counter made inside the method
  // couldn't tell a newer check from an older one.
  const addressCheck = createLatest();

  // Makes a setter for one field whose value has that field's own type. The cast is needed because
  // TypeScript widens a computed key to a plain string.
  const setIn =
    <Field extends keyof State>(field: Field) =>
    (value: State[Field]) =>
      setState({ [field]: value } as Pick<State, Field>);
  // Reads the list at the time of the click, not when the control is made, so that successive
  // toggles build on each other.
  const toggleIn = (field: ListField) => (item: NamedItem) =>
    setState({ [field]: toggleItemInList({ item, list: getState()[field] }) });
  const toggleLessons = (place: keyof State['lessonPlace']) => () => {
    // The three places share one object, so the other two have to be copied along or they would be
    // lost.
    const { lessonPlace } = getState();
    setState({ lessonPlace: { ...lessonPlace, [place]: !lessonPlace[place] } });
  };

  return {
    // Only computes the step from the answers so far; moving to it is up to the caller.
    calcNextStep: (step: TeacherEditQuizSteps) => getNextStep(step, getState()),
    /** Goes on only where nothing is wrong. */
    validateStep: (step: TeacherEditQuizSteps, goOn: () => void) => {
      setState({ nextStepLoading: true });
      // An object without keys means that nothing is wrong. It is stored below in either case, so
      // a valid step also wipes the messages of an earlier attempt.
      const invalidMessages = stepValidation(step, getState());
      if (!Object.keys(invalidMessages).length) goOn();
      setState({ invalidMessages, nextStepLoading: false });
    },

    /** Loads what the questionnaire needs; also repeats a failed load. */
    getTeacherEditInfo: async () => {
      // Clears the former error first, so that a repeated load shows as loading and not as failed.
      setState({ error: null, initialRequest: true });
      try {
        // The three requests run side by side, and one failure rejects them all: either everything
        // is stored or nothing is.
        const [{ teacher, minLessonPrice, minRemoteLessonPrice }, pupilCategories, knowledgeLevels] = await Promise.all(
          [getTeacherEditInfoMW(), getPupilCategoriesMW(), getKnowledgeLevelsMW()],
        );
        // The data and the end of loading arrive in one update, so no render sees the loading
        // finished without its data.
        setState({
          teacher,
          minLessonPrice,
          minRemoteLessonPrice,
          pupilCategories,
          knowledgeLevels,
          initialRequest: false,
        });
      } catch (error) {
        setState({ error, initialRequest: false });
        emit(AppEvents.LOG_ERROR, error);
      }
    },

    /** The rest was chosen for the former subject. */
    setTeachingSubject: (teachingSubject: SubjectData) =>
      setState({
        teachingSubject,
        teachingSubjectDivisions: teachingSubject.divisions.length === 1 ? teachingSubject.divisions : [],
        teachingSubjectAdditions: [],
        teachingSubjectKnowledgeLevels: [],
        teachingSubjectCategories: [],
        teachingSubjectComments: '',
      }),
    setSubjectDivision: toggleIn('teachingSubjectDivisions'),
    setSubjectAddition: toggleIn('teachingSubjectAdditions'),
    setSubjectCategories: toggleIn('teachingSubjectCategories'),
    setSubjectKnowledgeLevels: toggleIn('teachingSubjectKnowledgeLevels'),
    setSubjectComments: setIn('teachingSubjectComments'),

    toggleHomeLessons: toggleLessons('isHomeLessons'),
    toggleExternalLessons: toggleLessons('isExternalLessons'),
    toggleRemoteLessons: toggleLessons('isRemoteLessons'),
    setLessonDuration: setIn('lessonDuration'),
    setLessonPrice: (prices: Partial<Pick<State, 'price' | 'priceExternal' | 'priceRemote'>>) => setState(prices),

    /** Checks the address with the server. When another is chosen meanwhile, the first reply is ignored. */
    setAddress: async ({ value: address }: Pick<AddressSuggestion, 'value'>) => {
      // Taken before the request, since starting a newer check is what makes this one outdated.
      const isCurrent = addressCheck.start();
      // Until the server replies there is no address, so the former one can't be taken for the new
      // one. It also stays undefined after a failure, and `save` would then send an empty list of
      // teaching places.
      setState({ teachingPlaceAddress: undefined });
      try {
        // A teacher without a region is checked with null as the region.
        const areaId = getState().teacher.area?.id ?? null;
        const teachingPlaceAddress = await checkAddressMW({ areaId, address });
        // Without this test a slow reply for the first address could replace the reply for the
        // second.
        if (isCurrent()) setState({ teachingPlaceAddress });
      } catch (error) {
        emit(AppEvents.LOG_ERROR, error);
      }
    },
    setAwayConditions: (conditions: Pick<State, 'awayConditions' | 'awayConditionsTime'>) => setState(conditions),
    toggleShowOnMap: () => setState({ showOnMap: !getState().showOnMap }),

    setEducationLocality: setIn('educationLocality'),
    setEducationInstitution: setIn('educationInstitution'),
    setEducationInstitutionDivision: setIn('educationInstitutionDivision'),
    setEducationSpeciality: setIn('educationSpeciality'),
    setEductionGraduationYear: setIn('educationGraduationYear'),
    setEducationComments: setIn('educationComments'),

    /** The details were those of the former status. */
    setTeacherStatus: (id: TeacherStatus) =>
      setState({
        teacherStatus: { id, name: TeacherStatusName[id] },
        statusLocality: undefined,
        statusInstitution: undefined,
        statusRelevantDate: '',
        isStatusDisplay: true,
      }),
    // A cleared date becomes an empty string, the same value that `setTeacherStatus` starts from,
    // so "no date" has one form in the state.
    setTeacherStatusGraduationYear: ({ date }: { date?: ReturnType<typeof dayjs> | null }) =>
      setState({ statusRelevantDate: date?.format(DATE_FORMAT_TEMPLATE) ?? '' }),
    // The institution was chosen within the former locality, so it is dropped in the same update.
    setStatusLocality: (statusLocality: NamedItem) => setState({ statusLocality, statusInstitution: undefined }),
    setStatusInstitution: (statusInstitution: InstitutionData) => setState({ statusInstitution }),
    toggleIsStatusDisplay: () => setState({ isStatusDisplay: !getState().isStatusDisplay }),
    setStationsInRange: setIn('stationsInRange'),
    setStatusCountry: setIn('statusCountry'),
    setStatusRussianLevel: setIn('statusRussianLevel'),

    // The photo and its size come together, so the size in the state is that of the photo beside
    // it.
    setPhoto: (chosen: Pick<State, 'photo' | 'photoSize'>) => setState(chosen),
    setCropParams: (crops: Pick<State, 'rectCropParams' | 'squareCropParams'>) => setState(crops),

    save: createSave(getState, setState),
  };
};

/** What the selectors choose from. */
export type TeacherEditQuiz = { state: State; controls: ReturnType<typeof createTeacherEditQuizControls> };

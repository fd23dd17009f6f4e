import { useEffect } from 'react';
import { getEditableOrderMiddleware, type RemoteExistingOrderParams } from '../../../api';
import { ClientOrderEvents, emit } from '../../../app/events';
import { createLatest, watchUser } from '../../../app/latest';
import { createRenewal } from '../../../app/renewal';
import { unlessLeaving } from '../../../app/sharedRecord';
import { type UseStore, useControls, useLocalStore } from '../../../app/store';
import { askBeforeClosing } from '../../../platform/askBeforeClosing';
import { deleteToast, quietly, tellFailedPress } from '../../../services';
import { UseClientOrderEditorReducerActionType as Action, type EditorAction, type EditorPayloads } from './actions';
import type { FieldName } from './fields';
import { additions, addresses, areas, currentArea, districts, divisions, educationalInstitutions } from './lists';
import { createLoads, type Dispatch, type GetState, toError } from './loads';
import { useClientOrderEditorReducer } from './reducer';
import { renewOrder } from './renewal';
import { type EditedOrder, SAVE_FAILURE, saveOrder } from './save';
import { isOrderLoaded, USE_CLIENT_ORDER_EDITOR_INITIAL_STATE } from './state';

const createSetters = (dispatch: Dispatch) => {
  const set =
    <Type extends Action>(type: Type) =>
    (payload: EditorPayloads[`${Type}`]) =>
      dispatch({ type, payload } as EditorAction);

  /** The choice brings or takes fields. */
  const setWithFields = <Type extends Action>(type: Type) => {
    const setValue = set(type);
    return (payload: EditorPayloads[`${Type}`]) => {
      setValue(payload);
      dispatch({ type: Action.CALCULATE_FIELDS_ROADMAP });
    };
  };

  return {
    handleSetInitialField: set(Action.SET_INITIAL_FIELD),
    handleSetNextField: () => dispatch({ type: Action.NEXT_FIELD }),
    handleSetPrevField: () => dispatch({ type: Action.PREV_FIELD }),

    handleSetArea: set(Action.SET_AREA),
    handleSetAreaSearchTerm: set(Action.SET_AREA_SEARCH_TERM),
    handleSetDistrict: set(Action.SET_DISTRICT),
    handleSetDistrictSearchTerm: set(Action.SET_DISTRICT_SEARCH_TERM),
    handleSetAddressSearchTerm: set(Action.SET_ADDRESS_SEARCH_TERM),
    handleSetPupilAddress: set(Action.SET_PUPIL_ADDRESS),
    handleSetEducationalInstitution: set(Action.SET_EDUCATIONAL_INSTITUTION),
    handleSetEducationalInstitutionSearchTerm: set(Action.SET_EDUCATIONAL_INSTITUTION_SEARCH_TERM),
    handleSetLessonPlace: setWithFields(Action.SET_LESSON_PLACE),
    handleSetPupilCategoryId: setWithFields(Action.SET_PUPIL_CATEGORY_ID),
    handleSetSubjectAdditionId: setWithFields(Action.SET_SUBJECT_ADDITION_ID),
    handleSetSubjectAdditionFreeText: set(Action.SET_SUBJECT_ADDITION_FREE_TEXT),
    handleSetAppointTeacherToOrderWithoutClient: set(Action.SET_APPOINT_TEACHER_TO_ORDER_WITHOUT_CLIENT),
    handleSetComments: set(Action.SET_COMMENTS),
    handleSetDaysOfWeeksAndHours: set(Action.SET_DAYS_OF_WEEKS_AND_HOURS),
    handleResetOrderEditorDaysOfWeeksAndHours: set(Action.RESET_DAYS_OF_WEEKS_AND_HOURS),
    handleSetDeadlineForExam: set(Action.SET_DEADLINE_FOR_EXAM),
    handleSetExamPreparationLevel: set(Action.SET_EXAM_PREPARATION_LEVEL),
    handleSetKnowledgeLevel: set(Action.SET_KNOWLEDGE_LEVEL),
    handleSetLessonsPerWeek: set(Action.SET_LESSONS_PER_WEEK),
    handleSetMinMaxAge: set(Action.SET_MIN_MAX_AGE),
    handleSetMinMaxPrice: set(Action.SET_MIN_MAX_PRICE),
    handleSetStudentCourse: set(Action.SET_STUDENT_COURSE),
    handleSetPurposeData: set(Action.SET_PURPOSE_DATA),
    handleSetPurposesFreeText: set(Action.SET_PURPOSES_FREE_TEXT),
    handleSetShowTeachersNearbyPupil: set(Action.SET_SHOW_TEACHERS_NEARBY_PUPIL),
    handleSetTeacherSex: set(Action.SET_TEACHER_SEX),
    handleSetTravelDistanceOfThePupil: set(Action.SET_TRAVEL_DISTANCE_OF_THE_PUPIL),
    handleSetDesiredScoresOnTheExam: set(Action.SET_DESIRED_SCORES_ON_THE_EXAM),
    handleSetCurrentScoresOnTheExam: set(Action.SET_CURRENT_SCORES_ON_THE_EXAM),
    handleSetTypeOfMathExam: set(Action.SET_TYPE_OF_MATH_EXAM),
    handleSetTeacherStatusId: set(Action.SET_TEACHER_STATUS_ID),
  };
};

/**
 * The returned function gives the handlers. The load of a list is a new function whenever what the list depends on has
 * changed (the region, say): an effect with that function loads it again.
 */
export const createClientOrderEditorHandlers = (getState: GetState, dispatch: Dispatch) => {
  const loads = createLoads(getState, dispatch);
  const orderLoads = createLatest();
  const saves = createLatest();
  /** Saves on their way, also of an order that has been left since. */
  let savings = 0;

  const renewal = createRenewal<RemoteExistingOrderParams>((editableOrderParams) =>
    dispatch({ type: Action.RENEW_EDITABLE_ORDER_PARAMS, payload: { editableOrderParams } }),
  );

  const handlers = {
    ...createSetters(dispatch),

    handleLoadEditableOrder: ({ orderId, initialField }: { orderId: number | string; initialField: FieldName }) =>
      loads.run({
        prefix: 'LOADING_EDITABLE_ORDER_PARAMS',
        request: () => getEditableOrderMiddleware({ orderId: Number(orderId) }),
        succeed: (editableOrderParams) => {
          // The reply to a save of the former order would take this one's place.
          saves.cancel();
          renewal.start(() => quietly(() => getEditableOrderMiddleware({ orderId: Number(orderId) })));
          return [{ type: 'LOADING_EDITABLE_ORDER_PARAMS_SUCCESS', payload: { editableOrderParams, initialField } }];
        },
        failure: 'Произошла ошибка загрузки редактируемой заявки.',
        isWanted: orderLoads.start(),
      }),
    handleLoadAreas: loads.createListLoad(areas),
    handleLoadCurrentArea: loads.createListLoad(currentArea),

    /**
     * Saves the order with what was changed here, on top of what the server has: it may have been changed in another tab or
     * on another device. The state tells whether it worked.
     */
    handleEditOrder: async (edited: Partial<EditedOrder> = {}) => {
      const pressed = getState();
      if (!isOrderLoaded(pressed)) return;
      const isCurrent = saves.start();
      // A refusal is told in the server's words, by which its toast is known.
      if (pressed.errorLoadingEditingOrder) deleteToast(pressed.errorLoadingEditingOrder.message);
      dispatch({ type: Action.LOADING_EDIT_ORDER_START });
      const isSameUser = watchUser();
      savings += 1;
      try {
        const reading = getEditableOrderMiddleware({ orderId: pressed.storedOrderParams.id });
        const renewed = reading.then((received) => renewOrder(pressed, received));
        const order = { ...(await unlessLeaving(renewed, pressed)), ...edited };
        const saved = await saveOrder(order, order, isSameUser);
        if (isCurrent()) {
          dispatch({ type: Action.LOADING_EDIT_ORDER_SUCCESS, payload: { editableOrderParams: saved } });
        }
        emit(ClientOrderEvents.EDIT_ORDER, saved.id);
      } catch (reason) {
        const error = toError(reason, SAVE_FAILURE);
        console.error(error);
        if (isCurrent()) dispatch({ type: Action.LOADING_EDIT_ORDER_ERROR, payload: { error } });
        tellFailedPress(reason);
      } finally {
        savings -= 1;
      }
    },
    isSaving: () => savings > 0,

    handleReset: () => {
      loads.leave();
      renewal.stop();
      saves.cancel();
      dispatch({ type: Action.RESET });
    },
  };

  const getLoadAdditions = loads.createRemadeListLoad(additions);
  const getLoadDivisions = loads.createRemadeListLoad(divisions);
  const getLoadDistricts = loads.createRemadeListLoad(districts);
  const getLoadAddresses = loads.createRemadeListLoad(addresses);
  const getLoadEducationalInstitutions = loads.createRemadeListLoad(educationalInstitutions);

  return () => ({
    ...handlers,
    handleLoadAdditions: getLoadAdditions(),
    handleLoadDivisions: getLoadDivisions(),
    handleLoadDistricts: getLoadDistricts(),
    handleLoadAddresses: getLoadAddresses(),
    handleLoadEducationalInstitutions: getLoadEducationalInstitutions(),
  });
};

/** A published order of the client, while he changes one thing about it and what depends on that. */
export const useClientOrderEditor = (useStore: UseStore = useLocalStore) => {
  const [getState, dispatch] = useStore(USE_CLIENT_ORDER_EDITOR_INITIAL_STATE, useClientOrderEditorReducer);
  const getHandlers = useControls(() => createClientOrderEditorHandlers(getState, dispatch));
  const handlers = getHandlers();
  useEffect(() => askBeforeClosing(handlers.isSaving), [handlers.isSaving]);
  return [getState(), handlers] as const;
};

declare module '../../../app/store' {
  interface Slices {
    clientOrderEditor: ReturnType<typeof useClientOrderEditor>;
  }
}

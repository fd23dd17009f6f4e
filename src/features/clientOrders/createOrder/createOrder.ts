import { type UseStore, useControls, useLocalStore } from '../../../app/store';
import { createAnswerControls } from './controls/answerControls';
import { createCatalogControls } from './controls/catalogControls';
import { createNumberOfTeachersControls } from './controls/numberOfTeachersControls';
import { createOrderControls } from './controls/orderControls';
import { createPhoneControls } from './controls/phoneControls';
import { createPlaceControls } from './controls/placeControls';
import { createSearchControls } from './controls/searchControls';
import { createStepsControls } from './controls/stepsControls';
import { createSubjectDetailsControls } from './controls/subjectDetailsControls';
import { withoutClient } from './signOut';
import { CREATE_ORDER_STATE, type GetCreateOrderState, type SetCreateOrderState } from './state';

/** A group for each thing that the wizard asks or loads. */
export const createWizardControls = (getState: GetCreateOrderState, setState: SetCreateOrderState) => ({
  orderControls: createOrderControls(getState, setState),
  phoneControls: createPhoneControls(setState),
  stepsControls: createStepsControls(getState, setState),
  catalogControls: createCatalogControls(getState, setState),
  numberOfTeachersControls: createNumberOfTeachersControls(getState, setState),
  ...createPlaceControls(getState, setState),
  ...createSearchControls(getState, setState),
  ...createSubjectDetailsControls(getState, setState),
  ...createAnswerControls(setState),
});

/** The wizard that asks what tutor somebody looks for, and makes an order of it. */
export const useCreateOrder = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(CREATE_ORDER_STATE);
  const controls = useControls(() => createWizardControls(getState, setState));
  return { state: getState(), ...controls };
};
useCreateOrder.keptAtSignOut = withoutClient;

declare module '../../../app/store' {
  interface Slices {
    createOrder: ReturnType<typeof useCreateOrder>;
  }
}

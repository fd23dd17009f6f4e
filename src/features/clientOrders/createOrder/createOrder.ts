import { useEffect } from 'react';
import { type UseStore, useControls, useLocalStore, useSelector } from '../../../app/store';
import { askBeforeClosing } from '../../../platform/askBeforeClosing';
import { createAnswerControls } from './controls/answerControls';
import { createCatalogControls } from './controls/catalogControls';
import { createNumberOfTeachersControls } from './controls/numberOfTeachersControls';
import { createOrderControls, isSamePhone } from './controls/orderControls';
import { createPhoneControls } from './controls/phoneControls';
import { createPlaceControls } from './controls/placeControls';
import { createSearchControls } from './controls/searchControls';
import { createStepsControls } from './controls/stepsControls';
import { createSubjectDetailsControls } from './controls/subjectDetailsControls';
import { withoutClient } from './signOut';
import { CREATE_ORDER_STATE, type GetCreateOrderState, type SetCreateOrderState } from './state';

/** A group for each thing that the wizard asks or loads. */
export const createWizardControls = (getState: GetCreateOrderState, setState: SetCreateOrderState) => ({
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
  const { session, phone } = useSelector(({ session: { state, controls } }) => ({
    session: controls,
    phone: state.token ? state.userInfo?.phoneNumber : undefined,
  }));
  const controls = useControls(() => ({
    ...createWizardControls(getState, setState),
    orderControls: createOrderControls(getState, setState, session),
  }));
  const { publishOrder, isSending } = controls.orderControls;
  useEffect(() => askBeforeClosing(isSending), [isSending]);

  const state = getState();
  const orderId = isSamePhone(state.orderParams.phone, phone) ? state.createOrderResponse?.order.id : undefined;
  // A guest's order waits until its phone signs in, which may happen outside of the wizard.
  useEffect(() => {
    if (orderId) publishOrder(orderId);
  }, [orderId, publishOrder]);

  return { state, ...controls };
};
useCreateOrder.keptAtSignOut = withoutClient;

declare module '../../../app/store' {
  interface Slices {
    createOrder: ReturnType<typeof useCreateOrder>;
  }
}

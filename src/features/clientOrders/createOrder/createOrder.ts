import { useEffect } from 'react';
import { AppEvents, useEvent } from '../../../app/events';
import { type UseStore, useControls, useLocalStore, useSelector } from '../../../app/store';
import { askBeforeClosing } from '../../../platform/askBeforeClosing';
import { watchConnection } from '../../../platform/network';
import { createAnswerControls } from './controls/answerControls';
import { createCatalogControls } from './controls/catalogControls';
import { createNumberOfTeachersControls } from './controls/numberOfTeachersControls';
import { createOrderControls } from './controls/orderControls';
import { createPhoneControls } from './controls/phoneControls';
import { createPlaceControls } from './controls/placeControls';
import { createSearchControls } from './controls/searchControls';
import { createStepsControls } from './controls/stepsControls';
import { createSubjectDetailsControls } from './controls/subjectDetailsControls';
import { changeAnswers } from './inSight';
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

/** Orders wait for their client, who may sign in outside of the wizard, and for the server. */
const usePublishingTimes = (phone: string | undefined, publishWaiting: () => void) => {
  useEvent(AppEvents.FOREGROUND_STATE, () => publishWaiting());
  // Tells at once, too.
  useEffect(
    () =>
      phone === undefined ? undefined : watchConnection((isConnected) => isConnected !== false && publishWaiting()),
    [phone, publishWaiting],
  );
};

/** The wizard that asks what tutor somebody looks for, and makes an order of it. */
export const useCreateOrder = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(CREATE_ORDER_STATE, changeAnswers);
  const { session, phone } = useSelector(({ session: { state, controls } }) => ({
    session: controls,
    // Some records have none.
    phone: state.token && state.userInfo ? (state.userInfo.phoneNumber ?? '') : undefined,
  }));
  const controls = useControls(() => ({
    ...createWizardControls(getState, setState),
    orderControls: createOrderControls(getState, setState, session),
  }));
  const { publishWaiting, isSending } = controls.orderControls;
  useEffect(() => askBeforeClosing(isSending), [isSending]);
  usePublishingTimes(phone, publishWaiting);

  return { state: getState(), ...controls };
};
useCreateOrder.keptAtSignOut = withoutClient;

declare module '../../../app/store' {
  interface Slices {
    createOrder: ReturnType<typeof useCreateOrder>;
  }
}

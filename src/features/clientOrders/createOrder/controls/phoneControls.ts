import { withAnswer } from '../answers';
import type { SetCreateOrderState } from '../state';
import { Step } from '../steps';

export const createPhoneControls = (setState: SetCreateOrderState) => ({
  setPhone: (phone: string) => setState((state) => withAnswer(state, { step: Step.Phone, orderParams: { phone } })),

  /** The proof that the phone was confirmed before. */
  setPhoneVerificationHash: (phoneVerificationHash: string | null) =>
    setState((state) => ({ ...state, orderParams: { ...state.orderParams, phoneVerificationHash } })),
});

import type { NewBankCard } from '../../../api';
import { PAYOUTS_ACCOUNT_ID, PAYOUTS_SCRIPT_URL } from '../../../app/config';
import { AppEvents, emit } from '../../../app/events';

type PayoutsOptions = {
  type: 'payout';
  account_id: string;
  success_callback: (card: { synonim: string; panmask: string; type: string }) => void;
  error_callback: () => void;
};

declare global {
  /** What the payment provider's script brings. */
  var PayoutsData: (new (options: PayoutsOptions) => { render: (elementId: string) => Promise<void> }) | undefined;
}

type PayoutFormCalls = { onReady: () => void; onCard: (card: NewBankCard) => void; onError: () => void };

/** Draws the provider's form into an element of the page. After the returned function was called, no failure is told. */
export const showPayoutForm = (elementId: string, { onReady, onCard, onError }: PayoutFormCalls) => {
  let isOpen = true;
  const endInError = () => {
    if (isOpen) onError();
  };
  const fail = (error: unknown) => {
    endInError();
    emit(AppEvents.LOG_ERROR, error);
  };

  const draw = async () => {
    if (!isOpen) return;
    onReady();
    const { PayoutsData } = globalThis;
    if (!PayoutsData) throw new Error(`Скрипт без формы: ${PAYOUTS_SCRIPT_URL}`);
    const form = new PayoutsData({
      type: 'payout',
      account_id: PAYOUTS_ACCOUNT_ID,
      success_callback: ({ synonim, panmask, type }) => onCard({ alias: synonim, mask: panmask, paymentSystem: type }),
      error_callback: endInError,
    });
    await form.render(elementId);
    const drawn = document.getElementById(elementId)?.firstElementChild;
    if (drawn instanceof HTMLElement) drawn.style.height = '365px';
  };

  const script = document.createElement('script');
  script.async = true;
  script.src = PAYOUTS_SCRIPT_URL;
  script.onload = () => draw().catch(fail);
  script.onerror = () => fail(new Error(`Ошибка загрузки скрипта: ${PAYOUTS_SCRIPT_URL}`));
  document.head.append(script);
  return () => {
    isOpen = false;
    script.remove();
  };
};

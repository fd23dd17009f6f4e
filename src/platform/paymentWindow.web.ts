import {
  type ConfirmationOptions,
  type ConfirmationReply,
  type TokenizeOptions,
  type TokenizeReply,
  YookassaSdkResult,
} from './yookassa.types';

/** What the payment window has to ask the person for, and where his answer goes. */
export type PaymentStep =
  | { ask: 'card'; options: TokenizeOptions; answer: (reply: TokenizeReply) => void }
  | { ask: 'confirmation'; options: ConfirmationOptions; answer: (reply: ConfirmationReply) => void };

type ShowStep = (step: PaymentStep | undefined) => void;

let show: ShowStep | undefined;
let current: PaymentStep | undefined;

const end = () => {
  current = undefined;
  show?.(undefined);
};

const ask = <Reply>(toStep: (answer: (reply: Reply) => void) => PaymentStep) =>
  new Promise<Reply>((resolve, reject) => {
    if (!show) {
      reject(new Error('Окно оплаты закрыто'));
      return;
    }
    const step = toStep((reply) => {
      if (current !== step) return;
      end();
      resolve(reply);
    });
    current = step;
    show(step);
  });

export const askForCard = (options: TokenizeOptions) =>
  ask<TokenizeReply>((answer) => ({ ask: 'card', options, answer }));

export const askForConfirmation = (options: ConfirmationOptions) =>
  ask<ConfirmationReply>((answer) => ({ ask: 'confirmation', options, answer }));

/** The window that is drawn now. When it goes, whatever it still asks for is canceled. */
export const bindPaymentWindow = (showStep: ShowStep) => {
  show = showStep;
  return () => {
    if (show !== showStep) return;
    show = undefined;
    current?.answer({ result: YookassaSdkResult.RESULT_CANCELED });
  };
};

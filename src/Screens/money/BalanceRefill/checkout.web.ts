import { CHECKOUT_SCRIPT_URL } from '../../../app/config';

/** Digits only; the year has two. */
export type BankCard = { number: string; month: string; year: string; cvc: string };

type Tokenized =
  | { status: 'success'; data: { response: { paymentToken: string } } }
  | { status: 'error'; error: { params?: { code: string; message: string }[] } };

declare global {
  /** What the payment provider's script brings. */
  var YooMoneyCheckout:
    | ((shopId: string, settings: { language: 'ru' }) => { tokenize: (card: BankCard) => Promise<Tokenized> })
    | undefined;
}

let loading: Promise<void> | undefined;

/** Once it is there, the script stays for the next payment. */
export const loadCheckout = () => {
  loading ??= new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = CHECKOUT_SCRIPT_URL;
    script.onload = () => resolve();
    script.onerror = () => {
      loading = undefined;
      script.remove();
      reject(new Error(`Ошибка загрузки скрипта: ${CHECKOUT_SCRIPT_URL}`));
    };
    document.head.append(script);
  });
  return loading;
};

export type CardErrors = { number?: string; expiry?: string; cvc?: string };

const fieldOf = (code: string): keyof CardErrors => {
  if (code.includes('number')) return 'number';
  return code.includes('cvc') ? 'cvc' : 'expiry';
};

/** Gives the card to the provider alone, and gets a token to pay with, or what is wrong with the fields. */
export const tokenizeCard = async (
  shopId: string,
  card: BankCard,
): Promise<{ token?: string; errors?: CardErrors }> => {
  const reply = await globalThis.YooMoneyCheckout?.(shopId, { language: 'ru' }).tokenize(card);
  if (reply?.status === 'success') return { token: reply.data.response.paymentToken };
  const params = reply?.error.params ?? [];
  if (!params.length) return {};
  return { errors: Object.fromEntries(params.map(({ code, message }) => [fieldOf(code), message])) };
};

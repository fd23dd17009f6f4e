import { showAlert } from '../../app/notices';
import { isSentQuietly } from '../../app/quietly';
import { plainAlert } from '../../platform/alert';

const ADVICE = 'Пожалуйста, проверьте соединение с интернетом и повторите попытку.';
export const NO_REPLY = `Произошла ошибка при выполнении запроса. ${ADVICE}`;
export const TIMED_OUT = `Превышено время ожидания ответа сервера. ${ADVICE}`;

/** The host that shows the alert now. An alert ends with its host, even before it was drawn. */
let shownBy: typeof showAlert;

/** At most one at a time, however many requests fail together. */
const showErrorMessage = (message: string) => {
  if (!showAlert) {
    plainAlert({ message });
    return;
  }
  if (shownBy === showAlert) return;
  shownBy = showAlert;
  const onClose = () => {
    shownBy = undefined;
  };
  showAlert({ title: 'Упс!', message, actions: [{ title: 'Ок' }], onClose });
};

let tell = showErrorMessage;

/** How a request that is sent now tells that no reply came. */
export const getFailureAlert = () => (isSentQuietly() ? () => {} : tell);

/**
 * Sends a request whose failure isn't told at once: it may turn out to be none. Gives the call's promise, and a function
 * that shows the alert which has been due since, if any.
 */
export const withholdFailureAlert = <Answer>(send: () => Promise<Answer>): [Promise<Answer>, () => void] => {
  let due: string | undefined;
  tell = (message) => {
    due = message;
  };
  try {
    return [send(), () => due && showErrorMessage(due)];
  } finally {
    tell = showErrorMessage;
  }
};

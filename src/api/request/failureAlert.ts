import { showAlert } from '../../app/notices';
import { plainAlert } from '../../platform/alert';

const ADVICE = 'Пожалуйста, проверьте соединение с интернетом и повторите попытку.';
export const NO_REPLY = `Произошла ошибка при выполнении запроса. ${ADVICE}`;
export const TIMED_OUT = `Превышено время ожидания ответа сервера. ${ADVICE}`;

let isOpen = false;

/** At most one at a time, however many requests fail together. */
export const showErrorMessage = (message: string) => {
  if (isOpen) return;
  if (!showAlert) {
    plainAlert({ message });
    return;
  }
  isOpen = true;
  const onClose = () => {
    isOpen = false;
  };
  showAlert({ title: 'Упс!', message, actions: [{ title: 'Ок' }], onClose });
};

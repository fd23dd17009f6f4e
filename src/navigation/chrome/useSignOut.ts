import { useRef } from 'react';
import { untilDone } from '../../app/quietly';
import { useSelector } from '../../app/store';
import { isAnythingUnsaved, sendUnsaved } from '../../platform/unsavedWork';
import { showAlert } from '../../services';

/** In milliseconds. */
const LONGEST_WAIT = 2000;

/** What can be sent has arrived by then, or has failed. */
const sendAll = async () => {
  sendUnsaved();
  await Promise.race([untilDone(), new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
};

/** For "Выход": what the server doesn't have yet would go with its user, so he is asked. */
export const useSignOut = () => {
  const logout = useSelector(({ session }) => session.controls.logout);
  const isLeaving = useRef(false);
  return async () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    if (isAnythingUnsaved()) await sendAll();
    isLeaving.current = false;
    if (!isAnythingUnsaved()) {
      logout();
      return;
    }
    showAlert?.({
      title: 'Внимание',
      message: 'Не все изменения сохранены. Если выйти сейчас, они пропадут.',
      actions: [
        { title: 'Выйти', onPress: logout },
        { title: 'Отмена', type: 'cancel' },
      ],
    });
  };
};

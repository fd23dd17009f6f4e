import { useRef } from 'react';
import { useSelector } from '../../app/store';
import { isAnythingLeftUnsaved } from '../../platform/unsavedWork';
import { showAlert } from '../../services';

/** For "Выход": what the server doesn't have yet would go with its user, so he is asked. */
export const useSignOut = () => {
  const logout = useSelector(({ session }) => session.controls.logout);
  const isLeaving = useRef(false);
  return async () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    const isLeft = await isAnythingLeftUnsaved();
    isLeaving.current = false;
    if (!isLeft) {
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

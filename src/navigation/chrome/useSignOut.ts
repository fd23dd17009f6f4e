import { useSelector } from '../../app/store';
import { isAnythingUnsaved } from '../../platform/unsavedWork';
import { showAlert } from '../../services';

/** For "Выход": what the server doesn't have yet would go with its user, so he is asked. */
export const useSignOut = () => {
  const logout = useSelector(({ session }) => session.controls.logout);
  return () => {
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

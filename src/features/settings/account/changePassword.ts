import { setPasswordMW } from '../../../api';
import { type SetState, useControls, useLocalStore } from '../../../app/store';
import { lookBeforeFailing, tellFailedPress } from '../../../services';

const noMessages = { oldPasswordInvalidMessage: '', newPasswordInvalidMessage: '', confirmPasswordInvalidMessage: '' };

export const changePasswordInitialState = {
  oldPassword: '',
  newPassword: '',
  confirmNewPassword: '',
  ...noMessages,
  /** The server has taken it. */
  passwordChanged: false,
  loading: false,
};

type ChangePasswordState = typeof changePasswordInitialState;

/** What is wrong with the typed passwords; the first fault only. */
const findFault = ({
  oldPassword,
  newPassword,
  confirmNewPassword,
}: ChangePasswordState): Partial<ChangePasswordState> | undefined => {
  if (!oldPassword.trim()) return { oldPasswordInvalidMessage: 'Укажите текущий пароль' };
  if (newPassword.includes(' ')) return { newPasswordInvalidMessage: 'Пароль не должен содержать пробелы' };
  if (!newPassword) return { newPasswordInvalidMessage: 'Придумайте новый пароль' };
  if (newPassword === confirmNewPassword) return undefined;
  const message = 'Пароли должны совпадать';
  return { newPasswordInvalidMessage: message, confirmPasswordInvalidMessage: message };
};

export const createChangePasswordControls = (
  getState: () => ChangePasswordState,
  setState: SetState<ChangePasswordState>,
) => ({
  setOldPassword: (oldPassword: string) => setState({ ...noMessages, oldPassword }),
  setNewPassword: (newPassword: string) => setState({ ...noMessages, newPassword }),
  setConformPassword: (confirmNewPassword: string) => setState({ ...noMessages, confirmNewPassword }),

  savePassword: async () => {
    const { oldPassword, newPassword, loading } = getState();
    if (loading) return;
    const fault = findFault(getState());
    if (fault) {
      setState(fault);
      return;
    }
    setState({ loading: true });
    try {
      const { success, errorMessage } = await lookBeforeFailing({
        call: () => setPasswordMW({ newPassword, oldPassword }),
        mayBeDone: (answer) => !answer.success,
        // Only a password that is in force can be changed into itself.
        find: async () => {
          const answer = await setPasswordMW({ newPassword, oldPassword: newPassword });
          return answer.success ? answer : undefined;
        },
      });
      if (!success && !errorMessage) throw new Error('Не удалось изменить пароль');
      setState(success ? { passwordChanged: true } : { oldPasswordInvalidMessage: errorMessage });
    } catch (error) {
      tellFailedPress(error);
    }
    setState({ loading: false });
  },
});

export const useChangePassword = () => {
  const [getState, setState] = useLocalStore(changePasswordInitialState);
  const controls = useControls(() => createChangePasswordControls(getState, setState));
  return { state: getState(), controls };
};

import { changeEmailMW } from '../../../api';
import { type SetState, useControls, useLocalStore } from '../../../app/store';
import { tellFailedPress } from '../../../services';

type ChangeEmailState = {
  email: string;
  invalidMessage: string;
  /** The server has taken it. */
  emailChanged: boolean;
  loading: boolean;
};

/** Whether a text has the form of an address, which is all that can be known of it here. */
export const validateEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

export const createChangeEmailControls = (
  getState: () => ChangeEmailState,
  setState: SetState<ChangeEmailState>,
  onEmailChanged: (email: string) => void,
) => ({
  setEmail: (email: string) => setState({ email, invalidMessage: '' }),

  saveEmail: async () => {
    const { email, loading } = getState();
    if (loading) return;
    if (!validateEmail(email)) {
      setState({ invalidMessage: 'E-mail указан некорректно' });
      return;
    }
    setState({ loading: true });
    try {
      await changeEmailMW({ email });
      setState({ loading: false, emailChanged: true });
      onEmailChanged(email);
    } catch (error) {
      setState({ loading: false });
      tellFailedPress(error);
    }
  },
});

type ChangeEmailOptions = { initialEmail: string; onEmailChanged: (email: string) => void };

export const useChangeEmail = ({ initialEmail, onEmailChanged }: ChangeEmailOptions) => {
  const [getState, setState] = useLocalStore<ChangeEmailState>({
    email: initialEmail,
    invalidMessage: '',
    emailChanged: false,
    loading: false,
  });
  const controls = useControls(() => createChangeEmailControls(getState, setState, onEmailChanged));
  return { state: getState(), controls };
};

import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { LoginWithPhone } from '../../../widgets';
import { LoginFormContainer } from '../../../widgets/LoginFormContainer';

const LoginWithShortCode = () => {
  const { navigate } = useNavigation();
  const { handleLoginWithPhoneResult } = useSelector(({ session }) => session.controls);
  return (
    <LoginFormContainer>
      <LoginWithPhone
        askForAgreement={false}
        onPhoneConfirmed={handleLoginWithPhoneResult}
        loginWithPassword={() => navigate(Screens.LoginWithPassword)}
      />
    </LoginFormContainer>
  );
};

export default LoginWithShortCode;

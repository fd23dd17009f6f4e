import { mdiAccountBoxOutline, mdiKeyOutline } from '@mdi/js';
import { useRef, useState } from 'react';
import { Keyboard, type TextInput, type TextInputProps } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { Palette } from '../../../app/theme';
import { Box, Button, Input, Notice, Text } from '../../../ui';
import { LoginFormContainer } from '../../../widgets/LoginFormContainer';

const HEIGHT = 55;

const LoginWithPassword = () => {
  const { navigate } = useNavigation();
  const { loginWithPassword } = useSelector(({ session }) => session.controls);
  const [login, setLogin] = useState('');
  const [password, setPassword] = useState('');
  const [isBusy, setIsBusy] = useState(false);
  const [message, setMessage] = useState('');
  const passwordField = useRef<TextInput>(null);

  const submit = async () => {
    if (!login || !password || isBusy) return;
    setIsBusy(true);
    setMessage('');
    Keyboard.dismiss();
    const isSignedIn = await loginWithPassword({ login, password }, ({ errorMessage }) =>
      setMessage(errorMessage ?? ''),
    );
    setIsBusy(false);
    if (!isSignedIn) passwordField.current?.focus();
  };

  const common: TextInputProps = {
    autoCapitalize: 'none',
    autoCorrect: false,
    // Enter with a field still empty leaves one typing.
    blurOnSubmit: false,
    onSubmitEditing: submit,
    selectionColor: Palette.PrimaryLight(),
  };

  return (
    <LoginFormContainer>
      <Box marginBottom={20}>
        <Input
          {...common}
          aria-label="Логин"
          autoComplete="username"
          leftIcon={mdiAccountBoxOutline}
          placeholder="логин или номер телефона"
          value={login}
          onChangeText={setLogin}
          boxStyle={{ height: HEIGHT }}
        />
      </Box>
      <Box marginBottom={20}>
        <Input
          {...common}
          ref={passwordField}
          aria-label="Пароль"
          autoComplete="current-password"
          leftIcon={mdiKeyOutline}
          placeholder="пароль"
          secureTextEntry
          value={password}
          onChangeText={setPassword}
          boxStyle={{ height: HEIGHT }}
        />
      </Box>
      {!!message && (
        <Box marginBottom={20} role="alert">
          <Notice type="warning">
            <Text>{message}</Text>
          </Notice>
        </Box>
      )}
      <Button loading={isBusy} onPress={submit} style={{ height: HEIGHT, marginBottom: 15 }}>
        <Text>Войти</Text>
      </Button>
      <Button appearance="transparent" disabled={isBusy} onPress={() => navigate(Screens.LoginWithShortCode)}>
        <Text>Войти через SMS</Text>
      </Button>
    </LoginFormContainer>
  );
};

export default LoginWithPassword;

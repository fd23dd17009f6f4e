import { useState } from 'react';
import { useSelector } from '../app/store';
import { Box, Button, Text } from '../ui';
import { LoadingOrError } from '../widgets';

/**
 * Stands for the cabinet of somebody who is signed in, but of whom nothing is known yet: the site has handed over his
 * token, and the server did not tell whose it is.
 */
export const MissingUser = () => {
  const { token, controls } = useSelector(({ session }) => ({
    token: session.state.token,
    controls: session.controls,
  }));
  const [isLoading, setIsLoading] = useState(false);

  const load = async () => {
    if (!token) return;
    setIsLoading(true);
    await controls.updateAuthenticationToken(token);
    setIsLoading(false);
  };

  return (
    <Box flex={1} alignItems="center" justifyContent="center" padding={25} role="main">
      <Text role="heading" headingLevel={1} fontSize={20} textAlign="center">
        Личный кабинет не открылся
      </Text>
      <LoadingOrError
        loading={isLoading}
        error={!isLoading}
        errorMessage="Не удалось загрузить ваши данные"
        onRetry={load}
      />
      <Button appearance="transparent" disabled={isLoading} onPress={controls.logout}>
        <Text>Выход</Text>
      </Button>
    </Box>
  );
};

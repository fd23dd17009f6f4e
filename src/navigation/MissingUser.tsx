import { useCallback, useEffect, useState } from 'react';
import { useSelector } from '../app/store';
import { Box, Button, Spinner, Text } from '../ui';
import { LoadFailure } from '../widgets/LoadFailure';

/**
 * Stands for the cabinet of somebody who is signed in, but of whom nothing is known yet: the site has handed over his
 * token, and the server has not told whose it is.
 */
export const MissingUser = () => {
  const { token, controls } = useSelector(({ session }) => ({
    token: session.state.token,
    controls: session.controls,
  }));
  const [isLoading, setIsLoading] = useState(true);

  const load = useCallback(async () => {
    if (!token) return;
    setIsLoading(true);
    await controls.updateAuthenticationToken(token);
    setIsLoading(false);
  }, [token, controls]);

  useEffect(() => {
    load();
  }, [load]);

  if (isLoading) return <Spinner style={{ flex: 1 }} />;
  return (
    <Box flex={1} alignItems="center" justifyContent="center" padding={25} role="main">
      <Text role="heading" headingLevel={1} fontSize={20} textAlign="center">
        Личный кабинет не открылся
      </Text>
      <LoadFailure message="Не удалось загрузить ваши данные" onRetry={load} />
      <Button appearance="transparent" onPress={controls.logout}>
        <Text>Выход</Text>
      </Button>
    </Box>
  );
};

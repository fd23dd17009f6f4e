import { Palette } from '../../app/theme';
import { Box, Button, Spinner, Text } from '../../ui';

type LoadingOrErrorProps = {
  loading: boolean;
  error: boolean;
  errorMessage: string;
  onRetry?: () => void;
  retryButtonTitle?: string;
  messageColor?: string;
  spinnerColor?: string;
};

/** The state of a load, at the end of a list or in place of a screen. */
export const LoadingOrError = ({
  loading,
  error,
  errorMessage,
  onRetry,
  retryButtonTitle = 'Повторить попытку',
  messageColor = Palette.Danger(),
  spinnerColor,
}: LoadingOrErrorProps) => {
  if (!error) return loading ? <Spinner color={spinnerColor} style={{ flex: 1, marginVertical: 30 }} /> : null;
  return (
    <Box alignItems="center" marginVertical={30} role="alert">
      <Text color={messageColor} textAlign="center">
        {errorMessage}
      </Text>
      {onRetry && (
        <Button appearance="light" onPress={onRetry} style={{ height: 48, marginTop: 35 }}>
          <Text>{retryButtonTitle}</Text>
        </Button>
      )}
    </Box>
  );
};

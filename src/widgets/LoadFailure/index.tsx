import { Palette } from '../../app/theme';
import { Box, Button, Text } from '../../ui';

type LoadFailureProps = {
  message: string;
  /** Without it there is no button: say so only where trying again can't help. */
  onRetry: (() => void) | undefined;
  retryButtonTitle?: string;
  messageColor?: string;
};

/** Stands in place of what couldn't be loaded. */
export const LoadFailure = ({
  message,
  onRetry,
  retryButtonTitle = 'Повторить попытку',
  messageColor = Palette.Danger(),
}: LoadFailureProps) => (
  <Box alignItems="center" marginVertical={30} role="alert">
    <Text color={messageColor} textAlign="center">
      {message}
    </Text>
    {onRetry && (
      <Button appearance="light" onPress={onRetry} style={{ height: 48, marginTop: 35 }}>
        <Text>{retryButtonTitle}</Text>
      </Button>
    )}
  </Box>
);

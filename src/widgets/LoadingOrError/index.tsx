import { Spinner } from '../../ui';
import { LoadFailure } from '../LoadFailure';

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
  spinnerColor,
  ...looks
}: LoadingOrErrorProps) => {
  if (error) return <LoadFailure message={errorMessage} onRetry={onRetry} {...looks} />;
  return loading ? <Spinner color={spinnerColor} style={{ flex: 1, marginVertical: 30 }} /> : null;
};

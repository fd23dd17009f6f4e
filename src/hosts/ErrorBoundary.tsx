import { Component, type ErrorInfo, type ReactNode } from 'react';
import { AbortRequestError } from '../api/request';
import { withoutSecrets } from '../api/request/secrets';
import { AppEvents, subscribe } from '../app/events';
import { reportError } from '../platform/analytics';
import { Box, Text } from '../ui';

/** What reaches the log is mostly an error, but also a request that got no reply, or a refused permission's status. */
const toError = (failure: unknown): Pick<Error, 'message' | 'stack'> => {
  if (failure instanceof Error) return failure;
  const isRequest = typeof failure === 'object' && failure !== null && 'status' in failure;
  return { message: isRequest ? `Запрос без ответа, статус ${failure.status}` : String(failure) };
};

const handleError = (failure: unknown) => {
  if (failure instanceof AbortRequestError) {
    console.log(failure.message);
    return;
  }
  const error = toError(failure);
  reportError(error);
  console.error('Закралась ошибка!', withoutSecrets(failure));
  if (error.stack) console.log(error.stack);
};

/** Reports every failure of the app; one while drawing also ends what is drawn, until the app is started again. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { hasError: boolean }> {
  override state = { hasError: false };
  private unsubscribe = () => {};

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidMount() {
    this.unsubscribe = subscribe(AppEvents.LOG_ERROR, handleError);
  }

  override componentWillUnmount() {
    this.unsubscribe();
  }

  override componentDidCatch(failure: unknown, { componentStack }: ErrorInfo) {
    reportError(toError(failure));
    console.error('Закралась ошибка!', withoutSecrets(failure), componentStack);
  }

  override render() {
    if (!this.state.hasError) return this.props.children;
    return (
      <Box flex={1} alignItems="center" justifyContent="center" role="alert">
        <Text>Упс! Закралась ошибка, и мы уже знаем об этом.</Text>
      </Box>
    );
  }
}

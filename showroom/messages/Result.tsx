/*
 * Shows a result in its success and error types. Both are composed alike, a header followed by a
 * message, so only the type and wording differ.
 */
import { Result, ResultHeader, ResultMessage } from '../../src/ui';
import type { States } from '../exhibit';

export const states: States = {
  success: (
    <Result type="success">
      <ResultHeader>Заявка отправлена</ResultHeader>
      <ResultMessage>Репетиторы ответят в течение дня</ResultMessage>
    </Result>
  ),
  error: (
    <Result type="error">
      <ResultHeader>Оплата не прошла</ResultHeader>
      <ResultMessage>Попробуйте другую карту</ResultMessage>
    </Result>
  ),
};

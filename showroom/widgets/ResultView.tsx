/*
 * Draws the outcome of an action: a bare success, a success inside the container that gives it a
 * screen of its own, and an error whose button offers another try.
 */
import { ResultView } from '../../src/widgets/ResultView';
import { ResultViewContainer } from '../../src/widgets/ResultViewContainer';
import { nothing, type States } from '../exhibit';

export const states: States = {
  success: <ResultView type="success" title="Готово" message="Заявка отправлена репетиторам" />,
  'alone on a screen': (
    <ResultViewContainer>
      <ResultView type="success" title="Спасибо!" message="Ваш отзыв отправлен" />
    </ResultViewContainer>
  ),
  'error, with a way on': (
    <ResultView
      type="error"
      title="Не получилось"
      message="Проверьте связь"
      buttonTitle="Повторить"
      onButtonPress={nothing}
    />
  ),
};

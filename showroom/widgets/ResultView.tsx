import { ResultView } from '../../src/widgets/ResultView';
import { nothing, type States } from '../exhibit';

export const states: States = {
  success: <ResultView type="success" title="Готово" message="Заявка отправлена репетиторам" />,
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

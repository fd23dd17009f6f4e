import { type Screens, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectSubmissionError } from '../../../features/teacherOrders/newOrders';
import { OutcomePage } from './OutcomePage';

/** Why the order did not open, or the answer to it did not arrive. What was typed for it is kept. */
export const SubmissionError = () => {
  const { id } = useParams<Screens.NewOrder>();
  const { errorMessage, isRefused, isOrderLoaded, controls } = useSelector(selectSubmissionError);
  const backToOrder = { title: 'Вернуться к заявке', onPress: controls.resetFailedSubmission };
  const retry = isRefused
    ? undefined
    : { title: 'Повторить попытку', onPress: () => controls.reloadFullOrder({ id: Number(id) }) };
  return (
    <OutcomePage
      type="error"
      title="Упс!"
      message={errorMessage ?? ''}
      otherButton={isOrderLoaded ? backToOrder : retry}
    />
  );
};

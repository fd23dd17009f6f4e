import type { CatalogueTeacher } from '../../../api';
import { useSelector } from '../../../app/store';
import { getInvitedTeachers } from '../../../features/clientOrders/createOrder';
import { ignoreSecondPress } from '../../../ui';
import { ActionButton } from '../../../widgets/TeacherCatalogue';

type ActionsProps = { teacher: Pick<CatalogueTeacher, 'id' | 'orderData'> };

/** Chooses a teacher, who will then be asked first, or thinks better of it. */
export const CreateOrderCatalogTeacherActions = ({ teacher: { id, orderData } }: ActionsProps) => {
  const { invited, isSent, controls } = useSelector(({ createOrder: { state, catalogControls } }) => ({
    invited: getInvitedTeachers(state),
    // The order has gone without whoever would be chosen now.
    isSent: state.loadingCreateOrder || !!state.createOrderResponse,
    controls: catalogControls,
  }));
  // A record that was loaded for an order tells it itself.
  const isPreferred = orderData?.isPreferred ?? invited.includes(id);
  const toggle = () => {
    if (isPreferred) controls.removeTeacherFromPreferred(id);
    else controls.addTeacherToPreferred(id);
    // Its opposite takes the button's place.
    ignoreSecondPress();
  };
  return (
    <ActionButton
      isChosen={isPreferred}
      text={isPreferred ? 'Удалить' : 'Выбрать'}
      disabled={isSent}
      onPress={toggle}
    />
  );
};

/** The same for the teacher whose whole profile is open. */
export const CreateOrderCatalogTeacherInfoActions = () => {
  const teacher = useSelector(({ createOrder }) => createOrder.state.teacher);
  return teacher && <CreateOrderCatalogTeacherActions teacher={teacher} />;
};

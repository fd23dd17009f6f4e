import type { CatalogueTeacher } from '../../../api';
import { useSelector } from '../../../app/store';
import { ActionButton } from '../../../widgets/TeacherCatalogue';

type ActionsProps = { teacher: Pick<CatalogueTeacher, 'id' | 'orderData'> };

/** Chooses a teacher, who will then be asked first, or thinks better of it. */
export const CreateOrderCatalogTeacherActions = ({ teacher: { id, orderData } }: ActionsProps) => {
  const { teacherIds, controls } = useSelector(({ createOrder }) => ({
    teacherIds: createOrder.state.orderParams.teacherIds,
    controls: createOrder.catalogControls,
  }));
  // A record that was loaded for an order tells it itself.
  const isPreferred = orderData?.isPreferred ?? teacherIds.includes(id);
  return isPreferred ? (
    <ActionButton isChosen text="Удалить" onPress={() => controls.removeTeacherFromPreferred(id)} />
  ) : (
    <ActionButton text="Выбрать" onPress={() => controls.addTeacherToPreferred(id)} />
  );
};

/** The same for the teacher whose whole profile is open. */
export const CreateOrderCatalogTeacherInfoActions = () => {
  const teacher = useSelector(({ createOrder }) => createOrder.state.teacher);
  return teacher && <CreateOrderCatalogTeacherActions teacher={teacher} />;
};

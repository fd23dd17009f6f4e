import { useEffect } from 'react';
import { type Screens, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { TeacherInfoUI } from '../../../widgets/TeacherInfoUI';
import { CreateOrderCatalogTeacherInfoActions } from '../CreateOrder/TeacherActions';

declare module '../../../app/navigation' {
  interface RouteParams {
    CreateOrderCatalogTeacherInfo: { id: string; orderId?: string };
  }
}

/** The whole profile of a teacher whom the wizard has found. */
const CreateOrderCatalogTeacherInfo = () => {
  const params = useParams<Screens.CreateOrderCatalogTeacherInfo>();
  const id = Number(params.id);
  const orderId = params.orderId ? Number(params.orderId) : undefined;
  const { teacher, loading, error, controls } = useSelector(({ createOrder }) => ({
    teacher: createOrder.state.teacher,
    loading: createOrder.state.loadingTeacher,
    error: createOrder.state.errorLoadingTeacher,
    controls: createOrder.catalogControls,
  }));
  useEffect(() => controls.initializeTeacher({ id, orderId }), [id, orderId, controls]);
  return (
    <TeacherInfoUI
      loading={loading}
      teacher={teacher}
      actionButtons={CreateOrderCatalogTeacherInfoActions}
      error={error}
      onRetry={() => controls.retryLoadTeacher({ id, orderId })}
    />
  );
};

export default CreateOrderCatalogTeacherInfo;

import { type ComponentType, useEffect, useState } from 'react';
import { useSelector } from '../../app/store';
import { TeacherInfoUI } from '../../widgets/TeacherInfoUI';

type ClientOrderTeacherInfoProps = { id: number; orderId: number; actionButtons: ComponentType };

/** A teacher's profile, opened from an order of the client. */
export const ClientOrderTeacherInfo = ({ id, orderId, actionButtons }: ClientOrderTeacherInfoProps) => {
  const { teacher, loading, error, orderControls, controls } = useSelector(
    ({ clientOrder: { state, orderTeachersControls, ...others } }) => ({
      teacher: state.teacher,
      loading: state.loadingTeacher,
      error: state.errorLoadingTeacher,
      orderControls: others.orderControls,
      controls: orderTeachersControls,
    }),
  );
  const [hasStarted, setHasStarted] = useState(false);
  useEffect(() => {
    // The profile may have been opened by its address, without the order.
    orderControls.setOrderId(orderId);
    controls.loadTeacher(id, orderId);
    setHasStarted(true);
    return controls.resetTeacher;
  }, [id, orderId, orderControls, controls]);

  return (
    <TeacherInfoUI
      loading={loading || !hasStarted}
      teacher={teacher}
      actionButtons={actionButtons}
      error={error}
      onRetry={() => controls.retryLoadTeacher(id, orderId)}
    />
  );
};

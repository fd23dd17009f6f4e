/*
 * Shows one teacher of an order's catalogue, with the same buttons as in the catalogue itself. The
 * ids come from the route as strings and go on as numbers to ClientOrderTeacherInfo, while the
 * buttons take their teacher from the clientOrder slice, not from props.
 */
import { type Screens, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { ClientOrderCatalogTeacherActions } from '../ClientOrderCatalog/ClientOrderCatalogTeacherActions';
import { ClientOrderTeacherInfo } from '../ClientOrderTeacherInfo';

/**
 * Merges into the navigation module's own interface, which is how useParams below knows the names
 * and types.
 */
declare module '../../../app/navigation' {
  interface RouteParams {
    ClientOrderCatalogTeacherInfo: { id: string; orderId: string };
  }
}

const ClientOrderCatalogTeacherInfoActions = () => {
  const { teacher, loading } = useSelector(({ clientOrder: { state } }) => ({
    teacher: state.teacher,
    loading: state.loadingOrderTeachersAction,
  }));
  // A teacher marked as unsuitable gets no buttons. One without orderData passes, with both flags
  // false.
  if (!teacher || teacher.orderData?.isUnsuitable) return null;
  return (
    <ClientOrderCatalogTeacherActions
      loading={loading}
      teacherId={teacher.id}
      cellPhone={teacher.cellPhone}
      isAppointable={!!teacher.orderData?.isAppointable}
      isPreferred={!!teacher.orderData?.isPreferred}
    />
  );
};

/** A teacher of an order's catalogue. */
const ClientOrderCatalogTeacherInfo = () => {
  const { id, orderId } = useParams<Screens.ClientOrderCatalogTeacherInfo>();
  return (
    <ClientOrderTeacherInfo
      id={Number(id)}
      orderId={Number(orderId)}
      actionButtons={ClientOrderCatalogTeacherInfoActions}
    />
  );
};

export default ClientOrderCatalogTeacherInfo;

/*
 * Shows one teacher of an order by passing the two ids of the route, as numbers, to
 * ClientOrderTeacherInfo. The bar of actions goes along as a component and not as an element, and
 * it takes the teacher and the loading flag from the clientOrder slice instead of props.
 */
import { StyleSheet, View } from 'react-native';
import { type Screens, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { Palette, uiProperties } from '../../../app/theme';
import { ClientOrderTeacherInfo } from '../ClientOrderTeacherInfo';
import { ClientOrderTeachersTeacherActions } from '../ClientOrderTeachers/ClientOrderTeachersTeacherActions';

/**
 * Merges this route into the RouteParams interface of the navigation module, which is what gives
 * useParams below its types.
 */
declare module '../../../app/navigation' {
  interface RouteParams {
    ClientOrderTeachersTeacherInfo: { id: string; orderId: string };
  }
}

const ClientOrderTeachersTeacherInfoActions = () => {
  const { teacher, loading } = useSelector(({ clientOrder: { state } }) => ({
    teacher: state.teacher,
    loading: state.loadingOrderTeachersAction,
  }));
  // Only the general flag removes the bar. The two narrower ones, for the client and for the
  // teacher, are handed on to the actions.
  if (!teacher || teacher.orderData?.isUnsuitable) return null;
  // Without order data each flag becomes false, so the teacher can't be appointed but isn't marked
  // as unsuitable either.
  return (
    <View style={styles.bar}>
      <ClientOrderTeachersTeacherActions
        loading={loading}
        teacherId={teacher.id}
        cellPhone={teacher.cellPhone}
        isAppointable={!!teacher.orderData?.isAppointable}
        isUnsuitableForClient={!!teacher.orderData?.isUnsuitableForClient}
        isUnsuitableForTeacher={!!teacher.orderData?.isUnsuitableForTeacher}
        absoluteFillObjectWhenRemoveTimerActive={false}
      />
    </View>
  );
};

/** A teacher who has responded to an order, or was invited. */
const ClientOrderTeachersTeacherInfo = () => {
  const { id, orderId } = useParams<Screens.ClientOrderTeachersTeacherInfo>();
  return (
    <ClientOrderTeacherInfo
      id={Number(id)}
      orderId={Number(orderId)}
      actionButtons={ClientOrderTeachersTeacherInfoActions}
    />
  );
};

export default ClientOrderTeachersTeacherInfo;

// Its white buttons would be lost on the white page.
const styles = StyleSheet.create({
  bar: { marginTop: 20, borderRadius: uiProperties.roundness.card, backgroundColor: Palette.Gray240() },
});

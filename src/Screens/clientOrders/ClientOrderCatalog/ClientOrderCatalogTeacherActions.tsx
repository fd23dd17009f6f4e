import { View } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { OrderState } from '../../../enums';
import { useMediaQuery } from '../../../ui';
import { responsiveStyles } from '../../../widgets/responsiveStyles';
import { ActionButton } from '../../../widgets/TeacherCatalogue';
import { CallButton } from '../CallButton';
import { useTeacherAction } from '../useTeacherAction';

type ClientOrderCatalogTeacherActionsProps = {
  /** The client is at something with any of the order's teachers. */
  loading: boolean;
  teacherId: number;
  cellPhone?: string | null;
  isAppointable: boolean;
  isPreferred: boolean;
};

/** What the client can do with a teacher of his order's catalogue. */
export const ClientOrderCatalogTeacherActions = ({
  loading,
  teacherId,
  cellPhone,
  isAppointable,
  isPreferred,
}: ClientOrderCatalogTeacherActionsProps) => {
  const { select } = useMediaQuery(mediaQueries);
  const { orderId, orderState, controls } = useSelector(({ clientOrder: { state, orderTeachersControls } }) => ({
    orderId: state.orderId,
    orderState: state.order?.state,
    controls: orderTeachersControls,
  }));
  const { isBusy, run } = useTeacherAction(teacherId);
  if (!orderId) return null;
  if (cellPhone) {
    return (
      <View style={select(responsiveStyles.buttonContainer)}>
        <CallButton cellPhone={cellPhone} />
      </View>
    );
  }
  if (isAppointable && orderState === OrderState.Finished) return null;
  if (!isAppointable && isPreferred) return <ActionButton text="Ждем ответ" isChosen disabled />;
  const action = isAppointable ? controls.appointTeacher : controls.addTeacherToPreferred;
  return (
    <ActionButton
      text={isAppointable ? 'Обменяться контактами' : 'Выбрать'}
      loading={isBusy}
      disabled={loading && !isBusy}
      onPress={() => run(action)}
    />
  );
};

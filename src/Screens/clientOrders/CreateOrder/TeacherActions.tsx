import { StyleSheet, View } from 'react-native';
import type { OrderRelatedData } from '../../../api';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { Button, Text, useMediaQuery } from '../../../ui';
import { responsiveStyles } from '../../../widgets/responsiveStyles';

type Teacher = { id: number } & Partial<Pick<OrderRelatedData, 'orderData'>>;

/** Whether the order will be offered to the teacher first. A record that knows the order tells it itself. */
export const isPreferred = ({ id, orderData }: Teacher, teacherIds: readonly number[]) =>
  orderData?.isPreferred ?? teacherIds.includes(id);

type TeacherActionsProps = { teacherId: number; isPreferred: boolean };

export const CreateOrderCatalogTeacherActions = ({ teacherId, isPreferred: isChosen }: TeacherActionsProps) => {
  const { addTeacherToPreferred, removeTeacherFromPreferred } = useSelector(
    ({ createOrder }) => createOrder.catalogControls,
  );
  const { select } = useMediaQuery(mediaQueries);
  return (
    <View style={select(responsiveStyles.buttonContainer)}>
      <Button
        onPress={() => (isChosen ? removeTeacherFromPreferred : addTeacherToPreferred)(teacherId)}
        style={[select(responsiveStyles.button), isChosen && styles.chosen]}
      >
        <Text style={isChosen && styles.chosenText}>{isChosen ? 'Удалить' : 'Выбрать'}</Text>
      </Button>
    </View>
  );
};

/** The same for the teacher whose whole profile is open. */
export const CreateOrderCatalogTeacherInfoActions = () => {
  const { teacher, teacherIds } = useSelector(({ createOrder }) => ({
    teacher: createOrder.state.teacher,
    teacherIds: createOrder.state.orderParams.teacherIds,
  }));
  return (
    teacher && (
      <CreateOrderCatalogTeacherActions teacherId={teacher.id} isPreferred={isPreferred(teacher, teacherIds)} />
    )
  );
};

const styles = StyleSheet.create({
  chosen: { backgroundColor: Palette.Primary(0.15) },
  chosenText: { color: Palette.PrimaryTextColor() },
});

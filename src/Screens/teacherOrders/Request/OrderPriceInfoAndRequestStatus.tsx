import { StyleSheet, View } from 'react-native';
import type { TeacherRequest } from '../../../api';
import { mediaQueries, Palette, uiProperties } from '../../../app/theme';
import { TeacherRequestStatus } from '../../../enums';
import { Button, Text, useMediaQuery } from '../../../ui';
import { OrderPriceInfo } from '../../../widgets/OrderForTeacher';
import { TeacherRequestStatusDescription } from '../../../widgets/TeacherRequestStatusDescription';

type RequestStatusProps = { request: TeacherRequest; onCancel: () => void };

const RequestStatus = ({ request, onCancel }: RequestStatusProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <View style={{ padding: desktop ? 30 : 25 }}>
      <TeacherRequestStatusDescription request={request} />
      <Text appearance="secondary" lineHeight={22} style={styles.comments}>
        {request.comments || 'комментарий не указан'}
      </Text>
      {request.status === TeacherRequestStatus.InProcess && (
        <Button onPress={onCancel} style={styles.button}>
          <Text>Отменить запрос</Text>
        </Button>
      )}
    </View>
  );
};

/** The price by which the teacher asked for the order, and what has become of it. */
export const OrderPriceInfoAndRequestStatus = ({ request, onCancel }: RequestStatusProps) => (
  <View style={styles.panel}>
    <OrderPriceInfo order={{ ...request.order, orderCoef: request.coefOriginal }} />
    <RequestStatus request={request} onCancel={onCancel} />
  </View>
);

const styles = StyleSheet.create({
  panel: { backgroundColor: Palette.PrimaryLight(0.15), borderRadius: uiProperties.roundness.card },
  comments: { marginTop: 15 },
  button: { marginTop: 25 },
});

import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { selectLessonsPayment } from '../../../features/money/lessonsPayment';
import { Button, PhoneInput, Text, useArrival } from '../../../ui';

/** The server sends the link in a text message. */
export const SmsForm = () => {
  const { lessons, phoneNumber, phoneInvalidMessage, createPaymentLinkRequest, controls } =
    useSelector(selectLessonsPayment);
  const arrival = useArrival();
  return (
    <View ref={arrival} style={styles.form}>
      <View>
        <PhoneInput
          label="Номер для отправки SMS"
          value={phoneNumber}
          onChange={(value) => controls.setPhoneNumber(value?.phoneNumber ?? '')}
          invalidMessage={phoneInvalidMessage}
        />
      </View>
      <View style={styles.buttons}>
        <Button loading={createPaymentLinkRequest} disabled={!lessons.length} onPress={controls.sendPaymentLinkViaSms}>
          <Text>Отправить ссылку в SMS</Text>
        </Button>
        <Button appearance="transparent" disabled={createPaymentLinkRequest} onPress={controls.toggleSendViaSms}>
          <Text>Отмена</Text>
        </Button>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  form: { flexGrow: 1, gap: 20, justifyContent: 'space-between' },
  buttons: { gap: 10 },
});

import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { selectSuccessfulSubmission } from '../../../features/teacherOrders/newOrders';
import { Text } from '../../../ui';
import { PupilContacts } from '../../../widgets/PupilContacts';
import { OutcomePage } from './OutcomePage';

/** The order is the teacher's, or his request is on its way. */
export const SuccessfulSubmission = () => {
  const { orderId, contacts } = useSelector(selectSuccessfulSubmission);
  if (!contacts) {
    return (
      <OutcomePage
        type="success"
        title="Отлично!"
        message={`Ваш запрос по заявке № ${orderId} отправлен.\n\nСтатус запроса можно посмотреть во вкладке «Запросы».`}
      />
    );
  }
  return (
    <OutcomePage type="success" title="Поздравляем!" message="Заявка успешно принята">
      <View style={styles.contacts}>
        <PupilContacts contactName={contacts.contactName} phoneNumber={contacts.phoneNumber} />
        <Text appearance="secondary" fontSize={14}>
          {'Вы можете связаться с учеником позже.\nКонтактная информация будет сохранена\nв разделе «Ученики».'}
        </Text>
      </View>
    </OutcomePage>
  );
};

const styles = StyleSheet.create({ contacts: { gap: 10, marginBottom: 20, marginTop: 20 } });

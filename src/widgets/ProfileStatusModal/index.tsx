import { mdiAccountOutline, mdiCardAccountDetailsOutline, mdiCreditCardOutline, mdiEmailOutline } from '@mdi/js';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ProfileStatus } from '../../api';
import { Palette, uiProperties } from '../../app/theme';
import { Button, Modal, Text } from '../../ui';
import { dvlOrders } from '../icons';
import { ProfileStatusItem } from './ProfileStatusItem';

type ProfileStatusModalProps = ProfileStatus & {
  modalVisibility: boolean;
  onToggleModal: () => void;
  onPressProfileState: () => void;
  onPressVerificationState: () => void;
  onPressPayoutCardState: () => void;
  onPressOrderState: () => void;
};

/** What the service still needs of a teacher, and what is in order. */
export const ProfileStatusModal = ({ modalVisibility, onToggleModal, ...props }: ProfileStatusModalProps) => {
  const rows = [
    { item: props.profileState, icon: mdiCardAccountDetailsOutline, onPress: props.onPressProfileState },
    { item: props.verificationState, icon: mdiAccountOutline, onPress: props.onPressVerificationState },
    { item: props.payoutCardState, icon: mdiCreditCardOutline, onPress: props.onPressPayoutCardState },
    { item: props.ordersState, icon: dvlOrders, onPress: props.onPressOrderState },
    { item: props.emailState, icon: mdiEmailOutline },
  ];
  return (
    <Modal
      visible={modalVisibility}
      onRequestClose={onToggleModal}
      aria-label="Состояние анкеты"
      contentContainerStyle={styles.place}
    >
      <View style={styles.card}>
        <ScrollView contentContainerStyle={styles.content}>
          {props.notConfirmed && (
            <View style={styles.heading}>
              <Text role="heading" fontStyle="bold" fontSize={25}>
                Почти готово!
              </Text>
              <Text appearance="secondary" lineHeight={23}>
                Вы сможете начать работу после заполнения анкеты и подтверждения личности
              </Text>
            </View>
          )}
          {rows.map(
            ({ item, icon, onPress }) =>
              item && (
                <ProfileStatusItem
                  key={icon}
                  text={item.name}
                  subtext={item.message}
                  alertLevel={item.status}
                  icon={icon}
                  onPress={onPress}
                />
              ),
          )}
          <Button appearance="transparent" onPress={onToggleModal} style={styles.close}>
            <Text>Закрыть</Text>
          </Button>
        </ScrollView>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', padding: 15 },
  card: {
    backgroundColor: Palette.White(),
    borderRadius: uiProperties.roundness.modal,
    maxHeight: '100%',
    maxWidth: 600,
    overflow: 'hidden',
    width: '100%',
  },
  content: { padding: 25, paddingBottom: 15 },
  heading: { gap: 10, marginBottom: 15 },
  close: { marginTop: 10 },
});

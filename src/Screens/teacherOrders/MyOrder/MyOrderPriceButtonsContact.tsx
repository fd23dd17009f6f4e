import { mdiFileSendOutline, mdiWalletOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { MyOrderForTeacher } from '../../../api';
import { Screens, useNavigation } from '../../../app/navigation';
import { mediaQueries, Palette, uiProperties } from '../../../app/theme';
import { OrderStatusCode } from '../../../enums';
import { LightButtonWithIcon, useMediaQuery } from '../../../ui';
import { OrderPriceInfo } from '../../../widgets/OrderForTeacher';
import { PupilContacts } from '../../../widgets/PupilContacts';

const isPayable = ({ forTeacher, statusObject }: MyOrderForTeacher) =>
  !forTeacher?.paymentPerLesson && [OrderStatusCode.NotPayed, OrderStatusCode.ToPay].includes(statusObject.id);

/** The price, whom to call, and what is left to do about the order. */
export const MyOrderPriceButtonsContact = ({ order }: { order: MyOrderForTeacher }) => {
  const { navigate } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  const { orderPhoneNumber, orderEmail, userAccount } = order.client;
  const space = desktop ? 30 : 25;
  return (
    <View style={styles.panels}>
      <View style={styles.panel}>
        <OrderPriceInfo order={order} />
        <View style={{ padding: space }}>
          <PupilContacts
            contactName={order.contactName}
            pupilName={order.pupilName}
            email={orderEmail || userAccount?.email || ''}
            phoneNumber={orderPhoneNumber}
          />
        </View>
      </View>
      <View style={[styles.panel, styles.buttons, { paddingHorizontal: space }]}>
        <LightButtonWithIcon
          icon={mdiFileSendOutline}
          text="Отправить отчет"
          onPress={() => navigate(Screens.Report, { id: order.id })}
        />
        {isPayable(order) && (
          <LightButtonWithIcon
            icon={mdiWalletOutline}
            text="Оплатить"
            onPress={() => navigate(Screens.Teacher, { screen: Screens.Funds })}
          />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  panels: { gap: 15 },
  panel: { backgroundColor: Palette.PrimaryLight(0.15), borderRadius: uiProperties.roundness.card },
  buttons: { gap: 5, paddingVertical: 15 },
});

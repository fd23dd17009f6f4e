import { mdiEmailOutline, mdiPhoneOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { MyOrderForTeacher } from '../../../api';
import { Palette } from '../../../app/theme';
import { linkTo } from '../../../platform/openUrl';
import { Button, Icon, Text, Touchable } from '../../../ui';

type ContactProps = { icon: string; text: string; url?: string };

const Contact = ({ icon, text, url }: ContactProps) => {
  const content = (
    <>
      <Icon path={icon} color={Palette.Primary()} />
      <Text selectable style={styles.text}>
        {text}
      </Text>
    </>
  );
  if (!url) return <View style={styles.contact}>{content}</View>;
  return (
    <Touchable {...linkTo(url)} style={styles.contact}>
      {content}
    </Touchable>
  );
};

/** Whom the order's reports are about. */
export const OrderInfo = ({ order, onCreate }: { order: MyOrderForTeacher; onCreate: () => void }) => {
  const { orderPhoneNumber, orderEmail } = order.client;
  return (
    <View>
      <Text role="heading" aria-level={2} fontSize={22} fontStyle="medium">
        {order.contactName}
      </Text>
      <Text appearance="secondary" style={styles.subject}>
        {order.subject?.name || 'предмет не указан'}
      </Text>
      <Contact icon={mdiPhoneOutline} text={orderPhoneNumber} url={`tel:${orderPhoneNumber}`} />
      <Contact
        icon={mdiEmailOutline}
        text={orderEmail || 'не указан'}
        url={orderEmail ? `mailto:${orderEmail}` : undefined}
      />
      <Button onPress={onCreate} style={styles.button}>
        <Text>Создать новый отчет</Text>
      </Button>
    </View>
  );
};

const styles = StyleSheet.create({
  subject: { marginBottom: 20, marginTop: 5 },
  contact: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: 10,
    maxWidth: '100%',
    paddingVertical: 6,
  },
  text: { flexShrink: 1 },
  button: { marginTop: 25 },
});

import { mdiEmailOutline, mdiPhone } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Animations, Palette } from '../../app/theme';
import { linkTo } from '../../platform/openUrl';
import { AnimatedView, Icon, Text, Touchable } from '../../ui';

type PupilContactsProps = { contactName: string; pupilName?: string; email?: string; phoneNumber: string };

const Entry = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.entry}>
    <Text fontStyle="medium" style={styles.title}>
      {title}
    </Text>
    <Text selectable appearance="secondary">
      {value}
    </Text>
  </View>
);

type LinkProps = { title: string; value: string; url: string; icon: string; delay: number };

const Link = ({ title, value, url, icon, delay }: LinkProps) => (
  <Touchable {...linkTo(url)} style={styles.link}>
    <Entry title={title} value={value} />
    <AnimatedView style={{ animationName: Animations.zoomAndFadeIn, animationDuration: 300, animationDelay: delay }}>
      <Icon path={icon} color={Palette.Primary()} />
    </AnimatedView>
  </Touchable>
);

/** Whom to call about a pupil; a press starts the call or the letter. */
export const PupilContacts = ({ contactName, pupilName, email, phoneNumber }: PupilContactsProps) => (
  <View style={styles.contacts}>
    <Entry title="Контактное лицо" value={contactName} />
    {!!pupilName && <Entry title="Ученик" value={pupilName} />}
    <Link title="Номер телефона" value={phoneNumber} url={`tel:${phoneNumber}`} icon={mdiPhone} delay={300} />
    {!!email && <Link title="E-mail" value={email} url={`mailto:${email}`} icon={mdiEmailOutline} delay={350} />}
  </View>
);

const styles = StyleSheet.create({
  contacts: { gap: 20, marginBottom: 5 },
  entry: { flexShrink: 1 },
  title: { marginBottom: 3 },
  link: { alignItems: 'center', flexDirection: 'row', gap: 10, justifyContent: 'space-between' },
});

import { mdiAlertCircle, mdiCheckCircle, mdiChevronRight, mdiClock } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { TeacherProfileStatusAlertLevel } from '../../api';
import { Palette } from '../../app/theme';
import { Icon, Text } from '../../ui';
import { ListRow } from '../../ui/ListRow';

const signs: { [level in TeacherProfileStatusAlertLevel]?: { icon: string; color: string } } = {
  [TeacherProfileStatusAlertLevel.CRITICAL]: { icon: mdiAlertCircle, color: Palette.Danger() },
  [TeacherProfileStatusAlertLevel.WARNING]: { icon: mdiAlertCircle, color: Palette.Warning() },
  [TeacherProfileStatusAlertLevel.PENDING]: { icon: mdiClock, color: Palette.Primary() },
  [TeacherProfileStatusAlertLevel.OK]: { icon: mdiCheckCircle, color: Palette.Success() },
};

type ProfileStatusItemProps = {
  text: string;
  subtext: string;
  alertLevel: TeacherProfileStatusAlertLevel;
  icon: string;
  /** Without it the row leads nowhere. */
  onPress?: () => void;
};

export const ProfileStatusItem = ({ text, subtext, alertLevel, icon, onPress }: ProfileStatusItemProps) => {
  const sign = signs[alertLevel];
  const content = (
    <>
      <View style={styles.circle}>
        <Icon path={icon} size={20} color={Palette.Primary(0.7)} />
        <View style={styles.badge}>{sign && <Icon path={sign.icon} size={15} color={sign.color} />}</View>
      </View>
      <View style={styles.text}>
        <Text fontSize={15} fontStyle="medium">
          {text}
        </Text>
        <Text fontSize={14} lineHeight={19} appearance="secondary">
          {subtext}
        </Text>
      </View>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <ListRow onPress={onPress} style={styles.row}>
      {content}
      <Icon path={mdiChevronRight} size={25} color={Palette.Gray180()} />
    </ListRow>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 15, minHeight: 48, paddingVertical: 10 },
  circle: {
    alignItems: 'center',
    backgroundColor: Palette.Primary(0.1),
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    width: 36,
  },
  badge: {
    alignItems: 'center',
    backgroundColor: Palette.White(),
    borderRadius: 8.5,
    bottom: -4,
    height: 17,
    justifyContent: 'center',
    position: 'absolute',
    right: -4,
    width: 17,
  },
  text: { flex: 1, gap: 2, minWidth: 0 },
});

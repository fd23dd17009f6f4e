import { mdiAlertCircle, mdiCheckCircle } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { TeacherProfileStatusAlertLevel as Level } from '../../api';
import { Palette } from '../../app/theme';
import { Icon, Spinner, Touchable } from '../../ui';
import { Pulse } from './Pulse';

type ProfileStatusNavBarButtonProps = { loading: boolean; alertLevel: Level; onPress: () => void };

const colors: Partial<Record<Level, string>> = {
  [Level.CRITICAL]: Palette.Danger(),
  [Level.WARNING]: Palette.Warning(),
};

/** Whether all is well with the teacher's profile. */
export const ProfileStatusNavBarButton = ({ loading, alertLevel, onPress }: ProfileStatusNavBarButtonProps) => (
  <Touchable aria-label="Состояние анкеты" disabled={loading} onPress={onPress} style={styles.button}>
    {alertLevel === Level.CRITICAL && <Pulse />}
    <View style={styles.circle}>
      {loading ? (
        <Spinner size="small" />
      ) : (
        <Icon
          path={alertLevel === Level.OK ? mdiCheckCircle : mdiAlertCircle}
          size={22}
          color={colors[alertLevel] ?? Palette.Success()}
        />
      )}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  circle: {
    alignItems: 'center',
    backgroundColor: Palette.White(),
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
});

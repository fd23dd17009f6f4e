import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Gradient, Icon, Text, Touchable } from '../../ui';
import { currentPage } from './currentPage';

type BottomTabButtonProps = { title?: string; icon?: string; active?: boolean; onPress: () => void };

export const BottomTabButton = ({ title, icon, active = false, onPress }: BottomTabButtonProps) => (
  <Touchable {...currentPage(active)} onPress={onPress} style={styles.button}>
    <Gradient
      colors={[active ? Palette.Gray240() : Palette.White(), Palette.White()]}
      pointerEvents="none"
      style={StyleSheet.absoluteFill}
    />
    <View style={styles.icon}>{icon && <Icon path={icon} size={27} color={Palette.Primary()} />}</View>
    <Text fontSize={12} fontStyle="medium" numberOfLines={1} color={Palette.Primary()}>
      {title}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', flex: 1, height: '100%', justifyContent: 'center' },
  icon: { height: 27, width: 27 },
});

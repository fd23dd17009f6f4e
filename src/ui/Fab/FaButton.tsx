import { StyleSheet, View } from 'react-native';
import { Animations, Palette } from '../../app/theme';
import { type AnimatedStyle, AnimatedView } from '../motion';
import { Touchable, type TouchableProps } from '../Touchable';

export type FaButtonProps = Omit<TouchableProps, 'hitSlop' | 'pressedOpacity'>;

const reach = 10;

const entrance: AnimatedStyle = {
  animationName: Animations.zoomAndFadeIn,
  animationDelay: 200,
  animationDuration: 200,
  animationTimingFunction: 'ease-out',
};

/** The round button alone; `Fab` puts it in a corner. Give it an `aria-label` when it holds an icon only. */
export const FaButton = ({ children, disabled, style, ...props }: FaButtonProps) => (
  <AnimatedView style={entrance}>
    <Touchable
      {...props}
      disabled={disabled}
      hitSlop={reach}
      style={[styles.button, { opacity: disabled ? 0.8 : 0.99 }, style]}
    >
      {/* Browsers know no hit slop, but take a press on a child for a press on the button. */}
      <View style={styles.reach} />
      {children}
    </Touchable>
  </AnimatedView>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 60,
    height: 60,
    borderRadius: 30,
    backgroundColor: Palette.PrimaryDark(),
    shadowColor: Palette.Black(),
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.29,
    shadowRadius: 4.65,
    elevation: 7,
  },
  reach: { position: 'absolute', top: -reach, right: -reach, bottom: -reach, left: -reach },
});

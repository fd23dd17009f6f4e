/*
 * Lists actions in the panel of a `FabModal` and runs the chosen one only after the panel has
 * closed. A press on a row stores its action and toggles the panel shut; the panel's `onClose`
 * then hands the stored action to a timer and forgets it. A menu closed without a choice runs
 * nothing.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon } from '../Icon';
import { type AnimatedStyle, AnimatedView } from '../motion';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import type { Corner } from './corners';
import { FaButton } from './FaButton';
import { FabIcon } from './FabIcon';
import { FabModal, type FabModalHandle } from './FabModal';

export type FabMenuProps = {
  icon: string;
  /**
   * Titles serve as React keys, so they must be unique within one menu.
   */
  actions: readonly { title: string; icon: string; onPress: () => void }[];
  position?: Corner;
  'aria-label'?: string;
};

/** Between the end of the menu's exit and the chosen action, so that what it opens doesn't lie over the menu. */
const ACTION_DELAY = 100;

/** A floating button that opens a small menu of actions. */
export const FabMenu = ({ icon, actions, position, 'aria-label': label = 'Действия' }: FabMenuProps) => {
  const menu = useRef<FabModalHandle>(null);
  const chosen = useRef<() => void>(undefined);
  const choose = (action: () => void) => {
    chosen.current = action;
    menu.current?.toggle();
  };
  const act = () => {
    // The timer receives the function itself, so clearing the ref on the next line doesn't cancel
    // it. Without the clearing, dismissing the menu later would run the old action again.
    if (chosen.current) setTimeout(chosen.current, ACTION_DELAY);
    chosen.current = undefined;
  };
  return (
    <FabModal
      ref={menu}
      position={position}
      aria-label={label}
      onClose={act}
      renderFab={(button, onPress, isOpen) => (
        <FaButton ref={button} onPress={onPress} aria-label={label} aria-expanded={isOpen}>
          <FabIcon path={icon} />
        </FaButton>
      )}
    >
      <View style={styles.list}>
        {actions.map(({ title, icon: actionIcon, onPress }) => (
          <Touchable key={title} onPress={() => choose(onPress)} style={styles.action}>
            <AnimatedView style={[styles.icon, slideIn, { animationDuration: 200 }]}>
              <Icon path={actionIcon} size={19} color={Palette.Primary()} />
            </AnimatedView>
            <AnimatedView style={[styles.title, slideIn, { animationDuration: 250 }]}>
              <Text fontSize={15}>{title}</Text>
            </AnimatedView>
          </Touchable>
        ))}
      </View>
    </FabModal>
  );
};

/**
 * The delay is as long as the panel's opening of 300, so a row starts to slide when the panel is
 * at full size: its icon arrives at 500 and its title at 550.
 */
const slideIn: AnimatedStyle = {
  animationDelay: 300,
  animationName: {
    from: { opacity: 0, transform: [{ translateX: 20 }] },
    to: { opacity: 1, transform: [{ translateX: 0 }] },
  },
};

const styles = StyleSheet.create({
  list: { paddingVertical: 12, paddingHorizontal: 25 },
  action: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  icon: { marginLeft: -5, marginRight: 10 },
  title: { flexShrink: 1 },
});

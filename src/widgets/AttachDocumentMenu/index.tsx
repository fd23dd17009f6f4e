/*
 * Offers up to three sources for a file, as a card of animated buttons and as a dialog around that
 * card. A choice first reports itself, which the dialog uses to ask for its closing, and runs the
 * source's action after a delay. The dialog's owner holds the visibility and has to change it when
 * asked.
 */
import { mdiCamera, mdiFile, mdiImage } from '@mdi/js';
import { Platform, StyleSheet, View } from 'react-native';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { AnimatedView, Icon, Modal, Text, Touchable, useMediaQuery } from '../../ui';

type AttachDocumentMenuProps = {
  /** Each source is offered only where there is an action for it. */
  gallery?: () => void;
  takePhoto?: () => void;
  pickFiles?: () => void;
  /**
   * Runs at once on a choice, ahead of the action.
   */
  onSelectMethod?: () => void;
};

/** In milliseconds. The menu closes first: an iPhone can't open a picker over a closing dialog. */
const ACTION_DELAY = Platform.OS === 'ios' ? 900 : 250;

/** A little beyond its size, and back. */
const springIn = {
  from: { opacity: 0, transform: [{ scale: 0 }] },
  '50%': { opacity: 1, transform: [{ scale: 1 }] },
  '70%': { opacity: 1, transform: [{ scale: 1.06 }] },
  to: { opacity: 1, transform: [{ scale: 1 }] },
};

/**
 * While a title waits out its delay it already holds the first step, transparent and 10 lower, so
 * it doesn't flash up before rising.
 */
const riseIn = {
  from: { opacity: 0, transform: [{ translateY: 10 }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
};

/** Where a file comes from. */
export const AttachDocumentMenu = ({ gallery, takePhoto, pickFiles, onSelectMethod }: AttachDocumentMenuProps) => {
  // The icons pop up one after another: with 200 ms each they end at 300, 400 and 500 ms. The
  // delays belong to the sources, so leaving out the camera keeps a gap between the other two.
  const sources = [
    { title: 'Галерея', icon: mdiImage, action: gallery, iconDelay: 100, titleDuration: 300 },
    { title: 'Камера', icon: mdiCamera, action: takePhoto, iconDelay: 200, titleDuration: 250 },
    { title: 'Документ', icon: mdiFile, action: pickFiles, iconDelay: 300, titleDuration: 250 },
  ];
  // The timer is deliberately not tied to the component's life: the menu may be unmounted by the
  // time the action is due, and the action must still run.
  const choose = (action: () => void) => {
    onSelectMethod?.();
    setTimeout(action, ACTION_DELAY);
  };
  // A source without an action yields `undefined`, which draws nothing; with no actions at all an
  // empty card remains.
  return (
    <View style={styles.card}>
      {sources.map(
        ({ title, icon, action, iconDelay, titleDuration }) =>
          action && (
            <Touchable key={title} onPress={() => choose(action)} style={styles.source}>
              <AnimatedView
                style={[styles.icon, { animationName: springIn, animationDuration: 200, animationDelay: iconDelay }]}
              >
                <Icon path={icon} color={Palette.Primary()} />
              </AnimatedView>
              <AnimatedView style={{ animationName: riseIn, animationDuration: titleDuration, animationDelay: 100 }}>
                <Text fontSize={14}>{title}</Text>
              </AnimatedView>
            </Touchable>
          ),
      )}
    </View>
  );
};

/**
 * `onSelectMethod` is left out because the dialog fills it with its own `onRequestClose`.
 */
type AttachDocumentMenuModalProps = Omit<AttachDocumentMenuProps, 'onSelectMethod'> & {
  visibility: boolean;
  /** Also runs when a source is chosen. */
  onRequestClose: () => void;
};

export const AttachDocumentMenuModal = ({ visibility, onRequestClose, ...sources }: AttachDocumentMenuModalProps) => {
  const { mobile } = useMediaQuery(mediaQueries);
  // The card sits in the middle of a wide window. On a `mobile` width `atBottom` comes later in
  // the list and overrides `justifyContent`, which moves it down.
  return (
    <Modal
      visible={visibility}
      onRequestClose={onRequestClose}
      aria-label="Откуда взять файл"
      contentContainerStyle={[styles.place, mobile && styles.atBottom]}
    >
      <AttachDocumentMenu {...sources} onSelectMethod={onRequestClose} />
    </Modal>
  );
};

/**
 * The icon's radius of 25 is half its size of 50, which makes a circle; change them together.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', padding: 15 },
  atBottom: { justifyContent: 'flex-end' },
  card: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    width: '100%',
    maxWidth: 400,
    padding: 20,
    borderRadius: uiProperties.roundness.modal,
    backgroundColor: Palette.White(),
  },
  source: { alignItems: 'center', gap: 8, minWidth: 80 },
  icon: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: Palette.Gray240(),
  },
});

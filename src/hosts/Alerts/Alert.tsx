/*
 * Draws one dialog from the options handed to the host. It is open from the start and hides either
 * by its own state, after a button or a close request, or by `isDismissed` from the host. Hiding
 * does not drop it from the host's list: `onClose` goes to the modal, and the host removes the
 * entry when that is called.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import type { AlertAction, AlertOptions } from '../../app/notices';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { Modal, ModalBody, Text, Touchable, useMediaQuery } from '../../ui';
import type { StyleSets } from '../../ui/responsive';

/**
 * Stands in for a missing list and for an empty one, since a length of 0 counts as none. Without
 * an `onPress` the button merely closes.
 */
const onlyClose: AlertAction[] = [{ title: 'Ок' }];

/**
 * A bare string has to sit inside a `Text` in React Native; a ready-made view is passed on
 * untouched.
 */
const Content = ({ children }: { children: ReactNode }) => {
  const { sm } = useMediaQuery(mediaQueries);
  if (typeof children !== 'string') return children;
  return (
    <Text fontSize={sm ? 16 : 18} lineHeight={25}>
      {children}
    </Text>
  );
};

/**
 * `isDismissed` comes from the host, not from whoever shows the alert.
 */
type AlertProps = AlertOptions & { isDismissed?: boolean };

export const Alert = ({ title, message, children, actions, isDismissed = false, onClose }: AlertProps) => {
  const [visible, setVisible] = useState(true);
  const { select } = useMediaQuery(mediaQueries);
  const close = () => setVisible(false);

  // Without a title the message names the dialog for screen readers. An empty message gives way to
  // `children`.
  return (
    <Modal
      visible={visible && !isDismissed}
      onRequestClose={close}
      onClose={onClose}
      aria-label={title ? undefined : message}
    >
      <ModalBody headingTitle={title} style={select(cardStyles)} contentContainerStyle={styles.body}>
        <ScrollView style={styles.scroll} contentContainerStyle={select(contentStyles)}>
          <Content>{message || children}</Content>
        </ScrollView>
        <View style={styles.actions}>
          {(actions?.length ? actions : onlyClose).map((action, index) => (
            <Touchable
              // biome-ignore lint/suspicious/noArrayIndexKey: the buttons of a dialog never change
              key={index}
              onPress={() => {
                // Hiding comes first, so an action that throws still leaves the dialog closing.
                close();
                action.onPress?.();
              }}
              style={[styles.action, index > 0 && styles.divided]}
            >
              <Text fontStyle="medium" textAlign="center" color={Palette.Primary()}>
                {action.title}
              </Text>
            </Touchable>
          ))}
        </View>
      </ModalBody>
    </Modal>
  );
};

const cardStyles: StyleSets<ViewStyle> = {
  common: { margin: 'auto', borderRadius: uiProperties.roundness.modal },
  desktop: { width: 500 },
  mobile: { width: '95%' },
};

const contentStyles: StyleSets<ViewStyle> = { mobile: { padding: 25 }, desktop: { padding: 30 } };

const styles = StyleSheet.create({
  body: { padding: 0 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  actions: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: Palette.Gray240() },
  action: {
    flex: 1,
    height: 60,
    justifyContent: 'center',
    paddingHorizontal: 10,
    // The card would cut off a ring around them.
    outlineOffset: -6,
    boxShadow: 'none',
  },
  divided: { borderLeftWidth: 1, borderLeftColor: Palette.Gray240() },
});

/*
 * Draws the heading of the current question and moves the focus to it when the question changes,
 * so that a screen reader goes on from there. Nothing is drawn without a field or for a field
 * without a heading.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { getClientOrderEditorFieldsFieldHeading } from '../../../features/clientOrders/clientOrderEditor';
import { moveFocus, Text } from '../../../ui';

/** What the client is asked now. */
export const Header = () => {
  const field = useSelector(({ clientOrderEditor: [state] }) => state.field);
  const view = useRef<View>(null);
  const shown = useRef(field);

  useEffect(() => {
    // The ref starts with the field of the first render, so opening the screen doesn't move the
    // focus by itself.
    if (shown.current === field) return;
    shown.current = field;
    // There is no view to focus when the new field has no heading.
    if (view.current) moveFocus(view.current);
  }, [field]);

  const heading = field && getClientOrderEditorFieldsFieldHeading({ field });
  if (!heading) return null;
  return (
    <View ref={view} style={styles.header}>
      <Text role="heading" headingLevel={2} appearance="header">
        {heading}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({ header: { paddingHorizontal: 15, paddingTop: 20 } });

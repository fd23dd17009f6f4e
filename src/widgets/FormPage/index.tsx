import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { FormScrollView, useMediaQuery } from '../../ui';

type FormPageProps = {
  children: ReactNode;
  /** Below the fields, side by side; at the window's end on phones. */
  buttons?: ReactNode;
  /** Of a dialog that would be too narrow for its text. */
  width?: number;
};

/** A short form: a page on phones, a dialog on wide windows. */
export const FormPage = ({ children, buttons, width }: FormPageProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <FormScrollView contentContainerStyle={[styles.page, desktop && [styles.dialog, { width }]]}>
      {children}
      {buttons && <View style={styles.buttons}>{buttons}</View>}
    </FormScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 20, padding: 15 },
  dialog: { padding: 30, paddingTop: 20 },
  buttons: { flexDirection: 'row', gap: 15, marginTop: 'auto' },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { FormScrollView, useMediaQuery } from '../../ui';

type PaymentPageProps = {
  children: ReactNode;
  /** It holds a long list that scrolls by itself. */
  withList?: boolean;
};

/** Where something is chosen and paid for: a page on phones, a dialog of one size on wide windows. */
export const PaymentPage = ({ children, withList }: PaymentPageProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const place = desktop ? styles.dialog : styles.page;
  const padding = desktop ? 30 : 25;
  if (withList) return <View style={[place, { padding }]}>{children}</View>;
  return (
    <FormScrollView style={place} contentContainerStyle={{ flexGrow: 1, padding }}>
      {children}
    </FormScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Lower in a low window.
  dialog: { flexShrink: 1, height: 500, width: 500 },
});

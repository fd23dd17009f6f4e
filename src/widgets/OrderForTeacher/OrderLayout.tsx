import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { FormScrollView, useMediaQuery } from '../../ui';

type OrderLayoutProps = { SubjectName?: ReactNode; Top?: ReactNode; Body?: ReactNode; Bottom?: ReactNode };

/** The page of one order: a column on narrow windows, the price beside the details on wide ones. */
export const OrderLayout = ({ SubjectName, Top, Body, Bottom }: OrderLayoutProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  if (!desktop) {
    return (
      <FormScrollView contentContainerStyle={styles.growing}>
        {SubjectName}
        {Top}
        {Body}
        {Bottom}
      </FormScrollView>
    );
  }
  return (
    <ScrollView contentContainerStyle={[styles.growing, styles.page]}>
      {SubjectName}
      <View style={styles.columns}>
        <View style={styles.details}>
          {Body}
          <View style={styles.bottom}>{Bottom}</View>
        </View>
        <View style={styles.price}>{Top}</View>
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  growing: { flexGrow: 1 },
  page: { padding: 25 },
  columns: { flexDirection: 'row', gap: 30 },
  details: { flexShrink: 1, width: 600 },
  bottom: { marginTop: 10 },
  price: { flex: 1 },
});

import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { desktopSideMenuColWidth, headerHeight } from '../../app/navigation/sizes';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { Text, useMediaQuery } from '../../ui';
import { BACK_BUTTON_WIDTH, BackButton } from './BackButton';

const BACK_BUTTON_MARGIN = 15;

type HeaderProps = { title?: string; fullWidth: boolean; hasWayBack: boolean; goBack: () => void };

/** The bar above every route that is no root: the way back and the title. */
export const Header = ({ title, fullWidth, hasWayBack, goBack }: HeaderProps) => {
  const { sm, mobile } = useMediaQuery(mediaQueries);
  // Decided once: what lies beneath may change while the route is open.
  const [canGoBack] = useState(hasWayBack);

  const offset: ViewStyle = fullWidth ? {} : { marginLeft: desktopSideMenuColWidth };
  const height = sm ? headerHeight.sm : headerHeight.default;
  // On narrow windows the title stands in the middle of the whole bar.
  const titleMargin = mobile && canGoBack ? -(BACK_BUTTON_WIDTH + BACK_BUTTON_MARGIN) : 0;

  return (
    <View style={[styles.bar, { height }, offset]}>
      <View style={[styles.row, !fullWidth && styles.column]}>
        {canGoBack && <BackButton onPress={goBack} style={styles.back} />}
        <View style={[styles.title, mobile && styles.centered]}>
          <Text
            fontStyle="medium"
            numberOfLines={1}
            role="heading"
            headingLevel={1}
            style={{ marginLeft: titleMargin }}
          >
            {title}
          </Text>
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    backgroundColor: Palette.White(),
    borderBottomColor: Palette.Gray240(),
    borderBottomWidth: 1,
    zIndex: uiProperties.zIndexes.cabinetHeader,
  },
  row: { alignItems: 'center', flex: 1, flexDirection: 'row', paddingHorizontal: 10, width: '100%' },
  column: { marginHorizontal: 'auto', maxWidth: mediaQueries.lg.minWidth },
  back: { marginRight: BACK_BUTTON_MARGIN },
  title: { flex: 1 },
  centered: { alignItems: 'center' },
});

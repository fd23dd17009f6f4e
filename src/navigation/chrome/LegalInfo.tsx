import { StyleSheet, View, type ViewStyle } from 'react-native';
import { SITE_URL } from '../../app/config';
import { mediaQueries, Palette } from '../../app/theme';
import { openUrl } from '../../platform/openUrl';
import { type StyleSets, Text, useMediaQuery } from '../../ui';

/** The foot of the menu: inside of the drawer, or under the page in wide windows. */
export const LegalInfo = () => {
  const { mobile, select } = useMediaQuery(mediaQueries);
  return (
    <View role="contentinfo" style={select(frames)}>
      <Text
        role="link"
        fontSize={12}
        color={mobile ? Palette.White(0.5) : Palette.SecondaryTextColor()}
        onPress={() => openUrl(`${SITE_URL}/legal.aspx`)}
      >
        Правовая информация
      </Text>
    </View>
  );
};

const frames: StyleSets<ViewStyle> = {
  mobile: {
    borderTopColor: Palette.White(0.1),
    borderTopWidth: StyleSheet.hairlineWidth,
    height: 50,
    justifyContent: 'space-evenly',
    marginBottom: 25,
    paddingTop: 15,
  },
  desktop: {
    alignItems: 'center',
    borderTopColor: Palette.Gray240(),
    borderTopWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    height: 35,
    justifyContent: 'space-between',
    paddingHorizontal: 10,
  },
};

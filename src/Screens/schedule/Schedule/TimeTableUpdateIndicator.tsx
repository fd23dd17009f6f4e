import { StyleSheet, View } from 'react-native';
import { mediaQueries, Palette, uiProperties } from '../../../app/theme';
import { AnimatedView, Spinner, Text, useMediaQuery } from '../../../ui';

const appear = { from: { opacity: 0 }, to: { opacity: 1 } };

/** Lets presses and swipes through, and keeps still about a load that takes but a moment. */
export const TimeTableUpdateIndicator = () => {
  const { mobile } = useMediaQuery(mediaQueries);
  return (
    <View style={styles.place}>
      <AnimatedView style={[styles.card, { animationName: appear, animationDuration: 200, animationDelay: 300 }]}>
        <Spinner size={mobile ? 'small' : 'large'} />
        <Text role="status" color={Palette.Primary()}>
          Обновление...
        </Text>
      </AnimatedView>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  card: {
    alignItems: 'center',
    gap: 10,
    padding: 20,
    borderRadius: uiProperties.roundness.card,
    backgroundColor: Palette.White(),
    boxShadow: [{ offsetX: 0, offsetY: 2, blurRadius: 15, color: Palette.Black(0.2) }],
  },
});

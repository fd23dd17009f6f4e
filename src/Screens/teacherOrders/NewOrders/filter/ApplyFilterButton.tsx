import { StyleSheet } from 'react-native';
import { mediaQueries } from '../../../../app/theme';
import { AnimatedView, Button, Text, useMediaQuery, usePresence } from '../../../../ui';

const HERE = { opacity: 1, transform: [{ translateY: 0 }] };
const BELOW = { opacity: 0, transform: [{ translateY: 20 }] };
const ENTER = { from: BELOW, to: HERE };
const LEAVE = { from: HERE, to: BELOW };
const DURATION = 400;

/** Floats over the filter while there is something to apply. */
export const ApplyFilterButton = ({ visible, onApply }: { visible: boolean; onApply: () => void }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const isPresent = usePresence(visible, DURATION);
  if (!isPresent) return null;
  return (
    <AnimatedView
      pointerEvents={visible ? 'auto' : 'none'}
      style={[
        desktop ? styles.corner : styles.bottom,
        { animationName: visible ? ENTER : LEAVE, animationDuration: DURATION },
      ]}
    >
      <Button onPress={onApply}>
        <Text>Применить фильтр</Text>
      </Button>
    </AnimatedView>
  );
};

const styles = StyleSheet.create({
  bottom: { bottom: 25, left: 25, position: 'absolute', right: 25 },
  corner: { bottom: 25, position: 'absolute', right: 25, width: 360 },
});

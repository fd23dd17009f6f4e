import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { Palette, uiProperties } from '../../../app/theme';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { TimeTableUpdateIndicator } from './TimeTableUpdateIndicator';

/** Over the pages: that they are being loaded, or that a week without lessons may not be free. */
export const LoadState = () => {
  const { request, loadingError, retry } = useSelector(({ schedule: { state, controls } }) => ({
    request: state.request,
    loadingError: state.loadingError,
    retry: controls.retry,
  }));
  if (request) return <TimeTableUpdateIndicator />;
  if (!loadingError) return null;
  return (
    <View style={styles.place}>
      <View style={styles.card}>
        <LoadFailure message="Не удалось загрузить расписание" onRetry={retry} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  card: {
    paddingHorizontal: 25,
    borderRadius: uiProperties.roundness.card,
    backgroundColor: Palette.White(),
    boxShadow: [{ offsetX: 0, offsetY: 2, blurRadius: 15, color: Palette.Black(0.2) }],
  },
});

import { mdiArrowCollapse, mdiArrowExpand } from '@mdi/js';
import { useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { Palette } from '../../app/theme';
import { Fab, Icon } from '../../ui';
import { canBeFullScreen, isFullScreen, onFullScreenChange, toggleFullScreen } from './fullScreen';

/** Half over the bottom bar: the page without the browser around it, and back. */
export const FullScreenButton = () => {
  const isFull = useSyncExternalStore(onFullScreenChange, isFullScreen);
  if (!canBeFullScreen()) return null;
  return (
    <Fab
      aria-label={isFull ? 'Выйти из полноэкранного режима' : 'На весь экран'}
      onPress={toggleFullScreen}
      position={styles.place}
      style={styles.button}
    >
      <Icon path={isFull ? mdiArrowCollapse : mdiArrowExpand} size={20} color={Palette.Primary()} />
    </Fab>
  );
};

const styles = StyleSheet.create({
  place: { left: '50%', marginLeft: -15, top: -15, zIndex: 1 },
  button: { backgroundColor: Palette.White(), borderColor: Palette.Gray240(), borderWidth: 1, height: 30, width: 30 },
});

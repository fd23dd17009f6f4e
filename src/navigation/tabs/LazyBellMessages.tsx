import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { mediaQueries, Palette } from '../../app/theme';
import { showToast } from '../../services';
import { Spinner, useMediaQuery } from '../../ui';

const importWidget = () => import('../../widgets/BellMessages');
type Widget = Awaited<ReturnType<typeof importWidget>>;

/** The bell's messages; their script comes when they are first opened. Should it not come, the next press tries again. */
export const LazyBellMessages = ({ onClose }: { onClose: () => void }) => {
  const [widget, setWidget] = useState<Widget>();
  const { mobile } = useMediaQuery(mediaQueries);

  const giveUp = useEffectEvent(() => {
    showToast({ type: 'warning', title: 'Не удалось открыть уведомления', key: 'bellMessages', lifespan: 5000 });
    onClose();
  });
  useEffect(() => {
    importWidget().then(setWidget, () => giveUp());
  }, []);

  if (!widget) return <Spinner color={mobile ? Palette.White() : undefined} style={styles.loading} />;
  return <widget.BellMessages onPressNotification={onClose} />;
};

const styles = StyleSheet.create({ loading: { flex: 1 } });

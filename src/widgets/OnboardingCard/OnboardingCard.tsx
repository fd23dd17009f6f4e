import { mdiClose, mdiInformationOutline } from '@mdi/js';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppEvents, emit } from '../../app/events';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { deviceStorage } from '../../platform/storage';
import { Icon, Text, Touchable, useMediaQuery } from '../../ui';

type OnboardingCardProps = {
  text: string;
  /** Where the device remembers that the hint was closed. */
  asyncStorageKey: string;
  style?: StyleProp<ViewStyle>;
};

const CLOSED = 'true';

const isClosed = async (key: string) => {
  const [entry] = await deviceStorage.read([key]);
  return entry?.[1] === CLOSED;
};

/** A hint for the first visit: closed once, it doesn't come again on this device. */
export const OnboardingCard = ({ text, asyncStorageKey, style }: OnboardingCardProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    isClosed(asyncStorageKey).then(
      (closed) => setIsShown(!closed),
      (error) => emit(AppEvents.LOG_ERROR, error),
    );
  }, [asyncStorageKey]);

  const close = () => {
    setIsShown(false);
    deviceStorage.write([[asyncStorageKey, CLOSED]]).catch((error) => emit(AppEvents.LOG_ERROR, error));
  };

  if (!isShown) return null;
  return (
    <View style={[styles.card, desktop && styles.wide, style]}>
      <Icon path={mdiInformationOutline} size={desktop ? 45 : 35} color={Palette.Primary()} />
      <Text
        color={Palette.Primary()}
        fontSize={desktop ? 17 : undefined}
        lineHeight={desktop ? 24 : undefined}
        style={styles.text}
      >
        {text}
      </Text>
      <Touchable aria-label="Закрыть подсказку" onPress={close} style={styles.close}>
        <Icon path={mdiClose} size={18} color={Palette.Primary()} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Palette.PrimaryLight(0.15),
    borderRadius: uiProperties.roundness.card,
    flexDirection: 'row',
    gap: 15,
    padding: 15,
  },
  wide: { gap: 20, padding: 20 },
  text: { flex: 1 },
  close: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    backgroundColor: Palette.White(),
    borderRadius: 15,
    height: 30,
    justifyContent: 'center',
    width: 30,
  },
});

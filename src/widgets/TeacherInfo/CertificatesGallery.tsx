/*
 * Draws one certificate with its name and three round buttons laid over it: close, previous and
 * next. It doesn't know the list or the position; it only calls back, and the owner hands in
 * another certificate. A press on the picture itself does the same as the next button. Picture
 * holds the only state, whether its image has been sized, and a new key discards that state.
 */
import { mdiChevronLeftCircle, mdiChevronRightCircle, mdiCloseCircle } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { Certificate } from '../../api';
import { mediaQueries, Palette } from '../../app/theme';
import { Icon, Text, Touchable, useMediaQuery } from '../../ui';
import { AutoResizingImage } from './AutoResizingImage';

type CertificatesGalleryProps = {
  /**
   * Undefined while nothing is open.
   */
  certificate?: Certificate;
  onPressNext: () => void;
  onPressPrev: () => void;
  onRequestClose: () => void;
};

const Picture = ({ certificate, onPress }: { certificate: Certificate; onPress: () => void }) => {
  // Until onResized is called, freePlace stretches the frame so that the image has room to
  // measure. Then the frame shrinks to the picture, its rounded corners clip the picture itself,
  // and the name moves up beneath it. It never returns to false: only a remount measures again.
  const [isSized, setIsSized] = useState(false);
  return (
    <Touchable
      aria-label={`${certificate.name}: показать следующий`}
      onPress={onPress}
      style={[styles.frame, !isSized && styles.freePlace]}
    >
      <AutoResizingImage source={{ uri: certificate.imageUrl }} onResized={() => setIsSized(true)} />
    </Touchable>
  );
};

type RoundButtonProps = { icon: string; label: string; onPress: () => void; place: ViewStyle };

/**
 * The place comes last in the style, as the offsets of an absolutely positioned button. With the
 * hitSlop of 5 on each side, its 40 by 40 circle takes presses over 50 by 50.
 */
const RoundButton = ({ icon, label, onPress, place }: RoundButtonProps) => (
  <Touchable aria-label={label} onPress={onPress} hitSlop={5} style={[styles.button, place]}>
    <Icon path={icon} size={40} color={Palette.Primary()} />
  </Touchable>
);

/** One certificate as large as the window allows, and the way to the others. */
export const CertificatesGallery = ({
  certificate,
  onPressNext,
  onPressPrev,
  onRequestClose,
}: CertificatesGalleryProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { width, height } = useWindowDimensions();
  // Must stay below the hooks: the certificate comes and goes while this is mounted, and React
  // needs the same hooks in each render.
  if (!certificate) return null;
  const edge = desktop ? 30 : 10;
  // A top of 50% puts the button's upper edge in the middle; the margin lifts it by half of its
  // height of 40.
  const halfway: ViewStyle = { top: '50%', marginTop: -20 };
  // With "box-none" the column takes no presses itself, only its children do, so a press beside
  // the picture goes to whatever lies behind.
  return (
    <View pointerEvents="box-none" style={styles.column}>
      {/* The picture measures its place once: a turned phone needs a new one. */}
      <Picture key={`${certificate.id} ${width} ${height}`} certificate={certificate} onPress={onPressNext} />
      <Text color={Palette.White()} textAlign="center" style={styles.name}>
        {certificate.name}
      </Text>
      <RoundButton icon={mdiCloseCircle} label="Закрыть" onPress={onRequestClose} place={{ top: edge, right: edge }} />
      <RoundButton
        icon={mdiChevronLeftCircle}
        label="Предыдущий"
        onPress={onPressPrev}
        place={{ ...halfway, left: edge }}
      />
      <RoundButton
        icon={mdiChevronRightCircle}
        label="Следующий"
        onPress={onPressNext}
        place={{ ...halfway, right: edge }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  frame: { maxWidth: '95%', maxHeight: '75%', borderRadius: 15, overflow: 'hidden' },
  freePlace: { flexGrow: 1, width: '95%' },
  name: { marginTop: 15, maxWidth: '95%' },
  button: { position: 'absolute', width: 40, height: 40, borderRadius: 20, backgroundColor: Palette.White() },
});

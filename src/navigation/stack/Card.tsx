import { type ReactNode, Suspense, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { desktopSideMenuColWidth } from '../../app/navigation/sizes';
import { mediaQueries, Palette } from '../../app/theme';
import { AnimatedView, Spinner, useMediaQuery } from '../../ui';
import { getCardMotion, getVeil } from './cardMotion';
import { DesktopModalRoute } from './DesktopModalRoute';
import { Header } from './Header';
import { type CabinetStackOptions, getFrame } from './options';
import { SwipeBack } from './SwipeBack';
import { useCardFocus } from './useCardFocus';

type CardProps = {
  options: CabinetStackOptions;
  isOnTop: boolean;
  isLeaving: boolean;
  /** It was there when the stack was first drawn: it doesn't move in. */
  isFirst: boolean;
  hasWayBack: boolean;
  goBack: () => void;
  children: ReactNode;
};

/** One route of the stack, laid out for the window it is shown in. */
export const Card = ({ options, isOnTop, isLeaving, isFirst, hasWayBack, goBack, children }: CardProps) => {
  const screen = <Suspense fallback={<Spinner style={styles.loading} />}>{children}</Suspense>;
  const window = useMediaQuery(mediaQueries);
  // Decided once: what was typed in a dialog would be lost if a turned tablet made it a page.
  const [isDialog] = useState(window.desktop && !!options.asModalOnDesktop);
  const insets = useSafeAreaInsets();
  const ref = useCardFocus(isOnTop || isLeaving, isFirst);

  if (isDialog) {
    return (
      <DesktopModalRoute options={options} isLeaving={isLeaving} goBack={goBack}>
        {screen}
      </DesktopModalRoute>
    );
  }

  const frame = getFrame(options, window);
  const card: ViewStyle = {
    ...StyleSheet.absoluteFill,
    backgroundColor: frame.inColumn ? 'transparent' : Palette.White(),
    paddingTop: options.rootScreen ? 0 : insets.top,
    paddingBottom: options.rootScreen ? 0 : insets.bottom,
    paddingHorizontal: frame.fullWidth && !frame.mobile ? 15 : 0,
  };
  const moves = isLeaving || !isFirst;
  const column = { maxWidth: options.innerContainerMaxWidth };

  return (
    <>
      {frame.inColumn && <AnimatedView style={[StyleSheet.absoluteFill, getVeil(isLeaving)]} />}
      <AnimatedView
        ref={ref}
        aria-hidden={!isOnTop}
        pointerEvents={isOnTop ? 'box-none' : 'none'}
        style={[card, moves && getCardMotion(options, frame, isLeaving)]}
      >
        <SwipeBack enabled={isOnTop && hasWayBack && !options.rootScreen} onBack={goBack}>
          <View style={styles.content}>
            {frame.hasHeader && (
              <Header title={options.title} fullWidth={frame.fullWidth} hasWayBack={hasWayBack} goBack={goBack} />
            )}
            {/* The same tree in every window, so that the screen stays as it is when the window changes. */}
            <View role={frame.hasHeader ? 'main' : undefined} style={[styles.content, frame.inColumn && styles.beside]}>
              <View style={[styles.content, frame.inColumn && [styles.column, column]]}>{screen}</View>
            </View>
          </View>
        </SwipeBack>
      </AnimatedView>
    </>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1 },
  loading: { flex: 1 },
  beside: { backgroundColor: Palette.White(), marginLeft: desktopSideMenuColWidth },
  column: { marginHorizontal: 'auto', width: '100%' },
});

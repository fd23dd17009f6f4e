import { type ReactNode, Suspense, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HasArrived } from '../../app/navigation/arrival';
import { desktopSideMenuColWidth } from '../../app/navigation/sizes';
import { mediaQueries, Palette } from '../../app/theme';
import { AnimatedView, Spinner, useMediaQuery } from '../../ui';
import { IsPageOnTop, ModalLayer } from '../../ui/Modal';
import { BackButton } from './BackButton';
import { hasBrowserMovedPage } from './browserMotion';
import { CARD_DURATION, getCardMotion, getVeil } from './cardMotion';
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
  /** A route beneath opens as a dialog where there is room for one. */
  isAboveDialog: boolean;
  hasWayBack: boolean;
  goBack: () => void;
  children: ReactNode;
};

const OnStart = ({ run }: { run: () => void }) => {
  useLayoutEffect(run);
  return null;
};

const Arriving = ({ isStill, children }: { isStill: boolean; children: ReactNode }) => {
  const [hasArrived, setHasArrived] = useState(isStill);
  useEffect(() => {
    const timer = setTimeout(() => setHasArrived(true), CARD_DURATION);
    return () => clearTimeout(timer);
  }, []);
  return <HasArrived value={hasArrived}>{children}</HasArrived>;
};

/** One route of the stack, laid out for the window it is shown in. */
export const Card = ({
  options,
  isOnTop,
  isLeaving,
  isFirst,
  isAboveDialog,
  hasWayBack,
  goBack,
  children,
}: CardProps) => {
  // A screen whose script was still on its way doesn't start any more once it has been left.
  const hasStarted = useRef(false);
  const start = () => {
    hasStarted.current = true;
  };
  const screen = (
    <IsPageOnTop value={isOnTop || isLeaving}>
      <Suspense fallback={<Spinner style={styles.loading} />}>
        {(!isLeaving || hasStarted.current) && (
          <>
            {children}
            <OnStart run={start} />
          </>
        )}
      </Suspense>
    </IsPageOnTop>
  );
  const window = useMediaQuery(mediaQueries);
  // Decided once: what was typed in a dialog would be lost if a turned tablet made it a page.
  const [isDialog] = useState(window.desktop && !!options.asModalOnDesktop);
  const [isInLayer] = useState(window.desktop && isAboveDialog);
  const [isStill] = useState(() => isFirst || hasBrowserMovedPage());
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
  const sidePadding = frame.fullWidth && !frame.mobile ? 15 : 0;
  const card: ViewStyle = {
    ...StyleSheet.absoluteFill,
    backgroundColor: frame.inColumn ? 'transparent' : Palette.White(),
    // Root screens keep clear of the phone's bars by themselves.
    paddingTop: options.rootScreen ? 0 : insets.top,
    paddingBottom: options.rootScreen ? 0 : insets.bottom,
    paddingLeft: sidePadding + (options.rootScreen ? 0 : insets.left),
    paddingRight: sidePadding + (options.rootScreen ? 0 : insets.right),
  };
  const moves = isLeaving || !isStill;
  const column = { maxWidth: options.innerContainerMaxWidth };
  const canBeLeft = hasWayBack && (!options.rootScreen || !!options.canBeLeft);

  const page = (
    <>
      {frame.inColumn && <AnimatedView style={[StyleSheet.absoluteFill, getVeil(isLeaving)]} />}
      <AnimatedView
        ref={ref}
        aria-hidden={!isOnTop}
        pointerEvents={isOnTop ? 'box-none' : 'none'}
        style={[card, moves && getCardMotion(options, frame, isLeaving)]}
      >
        <SwipeBack enabled={isOnTop && canBeLeft} onBack={goBack}>
          <View role={frame.hasHeader ? 'main' : undefined} style={styles.content}>
            {frame.hasHeader && (
              <Header title={options.title} fullWidth={frame.fullWidth} hasWayBack={hasWayBack} goBack={goBack} />
            )}
            {/* The same tree in every window, so that the screen stays as it is when the window changes. */}
            <View style={[styles.content, frame.inColumn && styles.beside]}>
              <View style={[styles.content, frame.inColumn && [styles.column, column]]}>
                <Arriving isStill={isStill}>{screen}</Arriving>
              </View>
            </View>
            {Platform.OS === 'ios' && options.canBeLeft && hasWayBack && (
              <BackButton onPress={goBack} style={[styles.back, { left: insets.left + 10, top: insets.top + 10 }]} />
            )}
          </View>
        </SwipeBack>
      </AnimatedView>
    </>
  );
  if (!isInLayer) return page;
  return (
    <ModalLayer active={isOnTop} dimmed={false} onRequestClose={goBack} aria-label={options.title}>
      {page}
    </ModalLayer>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1 },
  loading: { flex: 1 },
  beside: { backgroundColor: Palette.White(), marginLeft: desktopSideMenuColWidth },
  column: { marginHorizontal: 'auto', width: '100%' },
  back: { position: 'absolute' },
});

/*
 * Shows the verification pages as a stack of cards inside their tab. The stack router holds the
 * routes, `useCards` turns them into cards, including those on their way out, and each `Card`
 * picks its motion, its Back button and whether it takes touches. The two document components are
 * drawn after the cards, so they outlive a change of page, and a sent document leads back to the
 * overview.
 */
import {
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screens } from '../app/navigation';
import { useSelector } from '../app/store';
import { Palette } from '../app/theme';
import { AttachDocument } from '../Screens/teacherProfile/Verification/AttachDocument';
import { DocumentPreviewModal } from '../Screens/teacherProfile/Verification/DocumentPreviewModal';
import EducationVerification from '../Screens/teacherProfile/Verification/EducationVerification';
import PersonVerification from '../Screens/teacherProfile/Verification/PersonVerification';
import StatusVerification from '../Screens/teacherProfile/Verification/StatusVerification';
import VerificationSelect from '../Screens/teacherProfile/Verification/VerificationSelect';
import { AnimatedView } from '../ui';
import { createNavigator, type NavigatorProps } from './createNavigator';
import { BackButton } from './stack/BackButton';
import { hasBrowserMovedPage } from './stack/browserMotion';
import { SwipeBack } from './stack/SwipeBack';
import { useCardFocus } from './stack/useCardFocus';
import { useCards } from './stack/useCards';

/**
 * In milliseconds. The animation and `useCards` share it, so that a card's leaving and its motion
 * keep the same time.
 */
const DURATION = 250;

const below = { opacity: 0, transform: [{ translateY: 60 }] };
/**
 * The same as a card's look without animation, so nothing jumps when the entrance ends.
 */
const inPlace = { opacity: 1, transform: [{ translateY: 0 }] };
const enter = { from: below, to: inPlace };
const leave = { from: inPlace, to: below };

type CardProps = {
  isOnTop: boolean;
  isLeaving: boolean;
  /**
   * The card was in the stack when the navigator was mounted.
   */
  isFirst: boolean;
  hasWayBack: boolean;
  goBack: () => void;
  children: ReactNode;
};

const Card = ({ isOnTop, isLeaving, isFirst, hasWayBack, goBack, children }: CardProps) => {
  const ref = useCardFocus(isOnTop || isLeaving, isFirst);
  // Asked once, on mount: a card that was there from the start, or that came with the browser's
  // own page motion, does not slide in. Asked on each render, the answer could change under a card
  // already in place.
  const [isStill] = useState(() => isFirst || hasBrowserMovedPage());
  // Decided once: it stays as it is while the page leaves.
  const [canGoBack] = useState(hasWayBack);
  // Leaving is animated even for a still card: a first card has no motion until `isLeaving` is
  // set, then gets `leave`. Any other card has `enter` from its mount on.
  const moves = isLeaving || !isStill;
  return (
    <AnimatedView
      ref={ref}
      aria-hidden={!isOnTop}
      pointerEvents={isOnTop ? 'auto' : 'none'}
      style={[styles.card, moves && { animationName: isLeaving ? leave : enter, animationDuration: DURATION }]}
    >
      <SwipeBack enabled={isOnTop && hasWayBack} onBack={goBack}>
        <View style={styles.fill}>
          {canGoBack && <BackButton onPress={goBack} style={styles.back} />}
          {children}
        </View>
      </SwipeBack>
    </AnimatedView>
  );
};

/** The overview and what it leads to. The photo of a document is taken and sent over whichever is open. */
const VerificationNavigator = (props: NavigatorProps<{ title?: string }>) => {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    { title?: string },
    Record<never, never>
  >(StackRouter, props);
  const cards = useCards(state.routes, descriptors, DURATION);
  // Keys, not names, and only those of the first render. An address can start the stack with the
  // overview and a section, and neither slides in; the same section opened again later has a new
  // key and does.
  const [firstKeys] = useState(() => state.routes.map(({ key }) => key));
  return render(
    <View style={styles.stack}>
      {cards.map(({ key, description, ...card }) => (
        <Card key={key} isFirst={firstKeys.includes(key)} goBack={description.navigation.goBack} {...card}>
          {description.render()}
        </Card>
      ))}
      <DocumentPreviewModal onSent={() => navigation.popTo(Screens.VerificationSelect)} />
      <AttachDocument />
    </View>,
  );
};

/**
 * Created once, outside the component: a new navigator on each render would be a new component
 * type, and React would mount the whole stack afresh.
 */
const Stack = createNavigator(VerificationNavigator);

const Verification = () => {
  const { initialize } = useSelector(({ verification }) => verification.controls);
  // React runs the effects of children first, so screens mounted together with the stack have run
  // theirs before this call.
  useEffect(() => initialize(), [initialize]);
  return (
    <Stack.Navigator>
      <Stack.Screen
        name={Screens.VerificationSelect}
        component={VerificationSelect}
        options={{ title: 'Верификация' }}
      />
      <Stack.Screen
        name={Screens.PersonVerification}
        component={PersonVerification}
        options={{ title: 'Верификация личности' }}
      />
      <Stack.Screen
        name={Screens.StatusVerification}
        component={StatusVerification}
        options={{ title: 'Верификация статуса' }}
      />
      <Stack.Screen
        name={Screens.EducationVerification}
        component={EducationVerification}
        options={{ title: 'Верификация образования' }}
      />
    </Stack.Navigator>
  );
};

export default Verification;

/**
 * Cards lie on top of one another, so each needs an opaque background to cover the one beneath.
 * The stack clips them because a moving card starts or ends 60 points below its place.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  stack: { flex: 1, overflow: 'hidden' },
  card: { ...StyleSheet.absoluteFill, backgroundColor: Palette.White() },
  back: { marginLeft: 15, marginTop: 15 },
});

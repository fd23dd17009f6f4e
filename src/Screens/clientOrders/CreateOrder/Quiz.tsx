import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { Inert, KeyboardAvoidingView, ShowView, type StyleSets, useMediaQuery, useScrollToView } from '../../../ui';
import { FADE_HEIGHT, StepSwitch } from './StepSwitch';
import { Steps } from './Steps';

/**
 * On a phone held sideways hardly an answer would be left above buttons that stay in sight. Upright the window may be as
 * low, above the browser's keyboard, which must not hide them.
 */
const LOW_WINDOW = 500;

/** The wizard's questions, one at a time. */
const Quiz = () => {
  const { navigate, isFocused } = useNavigation();
  const { isCreated, isSending } = useSelector(({ createOrder: { state } }) => ({
    isCreated: !!state.createOrderResponse,
    isSending: state.loadingCreateOrder,
  }));
  const { select } = useMediaQuery(mediaQueries);
  const { width, height } = useWindowDimensions();
  const isLow = height < LOW_WINDOW && width > LOW_WINDOW;
  const { scrollViewRef, showView } = useScrollToView({ offset: FADE_HEIGHT });
  const scrollToTop = useCallback(() => scrollViewRef.current?.scrollTo({ y: 0, animated: false }), [scrollViewRef]);

  // The teachers may have been opened while the order was being sent, and the buttons between the two are off now.
  useEffect(() => {
    if (isCreated && !isFocused()) navigate(Screens.CreateOrderQuiz);
  }, [isCreated, isFocused, navigate]);

  const buttons = !isCreated && (
    <View style={select(buttonMargins)}>
      <StepSwitch />
    </View>
  );
  return (
    <KeyboardAvoidingView>
      <ScrollView
        ref={scrollViewRef}
        keyboardShouldPersistTaps="handled"
        style={clearOfStrip}
        contentContainerStyle={styles.content}
      >
        <ShowView value={showView}>
          {/* The code goes to the phone that stands here: it has to be the one that the order was sent with. */}
          <Inert when={isSending} style={select(stepMargins)}>
            <Steps onNewStep={scrollToTop} />
          </Inert>
        </ShowView>
        {isLow && buttons}
      </ScrollView>
      {!isLow && buttons}
    </KeyboardAvoidingView>
  );
};

export default Quiz;

// The end of a step can be scrolled out from under the strip that fades it.
const stepMargins: StyleSets<ViewStyle> = {
  common: { flexGrow: 1, paddingBottom: FADE_HEIGHT },
  mobile: { paddingHorizontal: 20, paddingTop: 20 },
  desktop: { paddingHorizontal: 40, paddingTop: 40 },
};

/** What gets the keyboard's focus doesn't stop under the strip either. */
const clearOfStrip: object = { scrollPaddingBottom: FADE_HEIGHT };

const buttonMargins: StyleSets<ViewStyle> = {
  mobile: { paddingHorizontal: 20, paddingBottom: 20 },
  desktop: { paddingHorizontal: 40, paddingBottom: 40 },
};

const styles = StyleSheet.create({ content: { flexGrow: 1 } });

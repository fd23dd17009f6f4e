import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { Inert, KeyboardAvoidingView, type StyleSets, useMediaQuery, useScrollToView } from '../../../ui';
import { StepSwitch } from './StepSwitch';
import { Steps } from './Steps';
import { ScrollToView } from './scrollToView';

/** The wizard's questions, one at a time. */
const Quiz = () => {
  const { navigate, isFocused } = useNavigation();
  const { isCreated, isSending } = useSelector(({ createOrder: { state } }) => ({
    isCreated: !!state.createOrderResponse,
    isSending: state.loadingCreateOrder,
  }));
  const margins = useMediaQuery(mediaQueries).select(contentMargins);
  const { scrollViewRef, scrollToView } = useScrollToView({ offset: 20 });
  const scrollToTop = useCallback(() => scrollViewRef.current?.scrollTo({ y: 0, animated: false }), [scrollViewRef]);

  // The teachers may have been opened while the order was being sent, and the buttons between the two are off now.
  useEffect(() => {
    if (isCreated && !isFocused()) navigate(Screens.CreateOrderQuiz);
  }, [isCreated, isFocused, navigate]);

  return (
    <KeyboardAvoidingView>
      <ScrollView
        ref={scrollViewRef}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, margins]}
      >
        <ScrollToView value={scrollToView}>
          {/* The code goes to the phone that stands here: it has to be the one that the order was sent with. */}
          <Inert when={isSending} style={styles.steps}>
            <Steps onNewStep={scrollToTop} />
          </Inert>
        </ScrollToView>
      </ScrollView>
      {!isCreated && (
        <View style={margins}>
          <StepSwitch />
        </View>
      )}
    </KeyboardAvoidingView>
  );
};

export default Quiz;

const contentMargins: StyleSets<ViewStyle> = {
  mobile: { paddingHorizontal: 20, paddingVertical: 20 },
  desktop: { paddingHorizontal: 40, paddingVertical: 40 },
};

const styles = StyleSheet.create({ content: { flexGrow: 1 }, steps: { flexGrow: 1 } });

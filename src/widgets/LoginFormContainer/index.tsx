import { type ReactNode, useEffect, useRef } from 'react';
import { Dimensions, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaQueries, Palette } from '../../app/theme';
import { onKeyboardShown } from '../../platform/keyboard';
import { KeyboardAvoidingView, type StyleSets, Text, useMediaQuery, useScrollToView } from '../../ui';
import { Logo } from '../Logo';

const LOGO_HEIGHT = Dimensions.get('screen').height * 0.37;

/** The frame of the sign-in forms: the logo above, and the form in sight while the keyboard is open. */
export const LoginFormContainer = ({ children }: { children: ReactNode }) => {
  const { select, sm } = useMediaQuery(mediaQueries);
  const form = useRef<View>(null);
  const { scrollViewRef, handleScrollViewLayout, scrollToView } = useScrollToView({ offset: 0 });

  useEffect(
    () =>
      onKeyboardShown(() => {
        if (form.current) scrollToView(form.current);
      }),
    [scrollToView],
  );

  return (
    <KeyboardAvoidingView>
      <ScrollView
        ref={scrollViewRef}
        onLayout={handleScrollViewLayout}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={select(contentSizes)}
      >
        <View role="main" style={styles.growing}>
          <View style={[styles.logo, { transform: [{ scale: sm ? 0.85 : 0.95 }] }]}>
            <Logo fontSize={34} />
            <Text role="heading" headingLevel={1} fontSize={19} fontStyle="light" color={Palette.Primary()}>
              личный кабинет
            </Text>
          </View>
          <View ref={form} style={styles.growing}>
            {children}
          </View>
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
};

const contentSizes: StyleSets<ViewStyle> = {
  common: { flexGrow: 1, marginHorizontal: 'auto', padding: 25, width: 420 },
  sm: { width: '100%' },
};

const styles = StyleSheet.create({
  logo: { alignItems: 'center', height: LOGO_HEIGHT, justifyContent: 'center' },
  growing: { flexGrow: 1 },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { useArrival } from '../focus';
import { AnimatedView } from '../motion';
import { Text, type TextProps } from '../Text';
import { Failure, Success } from './marks';

type ResultProps = {
  type?: 'success' | 'error';
  /** Lets the panel sink and fade away. */
  exit?: boolean;
  children?: ReactNode;
  wrapperStyle?: StyleProp<ViewStyle>;
  childrenWrapperStyle?: StyleProp<ViewStyle>;
};

const below = { opacity: 0, transform: [{ translateY: 40 }] };
const inPlace = { opacity: 1, transform: [{ translateY: 0 }] };
const fadeInUp = { from: below, to: inPlace };
const fadeOutDown = { from: inPlace, to: below };

const marks = { success: Success, error: Failure };

/** The outcome of what a person has done, in place of the form: a mark, then a heading, a message and buttons. */
export const Result = ({ type, exit = false, children, wrapperStyle, childrenWrapperStyle }: ResultProps) => {
  const arrival = useArrival();
  const Mark = type && marks[type];
  return (
    <AnimatedView
      style={[
        styles.panel,
        {
          animationName: exit ? fadeOutDown : fadeInUp,
          animationDuration: 300,
          animationTimingFunction: 'ease-out',
        },
        wrapperStyle,
      ]}
    >
      <View ref={arrival} style={styles.column}>
        {Mark && (
          <View style={styles.mark}>
            <Mark delay={150} />
          </View>
        )}
        <AnimatedView
          role="alert"
          style={[
            styles.children,
            {
              animationName: fadeInUp,
              animationDelay: 100,
              animationDuration: 300,
              animationTimingFunction: 'ease-in-out',
            },
            childrenWrapperStyle,
          ]}
        >
          {children}
        </AnimatedView>
      </View>
    </AnimatedView>
  );
};

export const ResultHeader = (props: TextProps) => (
  <Text
    role="heading"
    fontStyle="bold"
    fontSize={28}
    textAlign="center"
    {...props}
    style={[styles.text, props.style]}
  />
);

export const ResultMessage = (props: TextProps) => (
  <Text appearance="secondary" lineHeight={23} textAlign="center" {...props} style={[styles.text, props.style]} />
);

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: Palette.White() },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  mark: { marginBottom: 15 },
  children: { width: '100%' },
  text: { marginBottom: 20 },
});

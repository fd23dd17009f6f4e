import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useNavigation } from '../../../app/navigation';
import { mediaQueries } from '../../../app/theme';
import { Button, Result, ResultHeader, ResultMessage, Text, useMediaQuery } from '../../../ui';

type OutcomePageProps = {
  type: 'success' | 'error';
  title: string;
  message: string;
  children?: ReactNode;
  /** Beside the way back. */
  otherButton?: { title: string; onPress: () => void };
};

/** What came of the teacher's answer, in place of the order. */
export const OutcomePage = ({ type, title, message, children, otherButton }: OutcomePageProps) => {
  const { goBack } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <ScrollView contentContainerStyle={[styles.page, desktop ? styles.wide : styles.narrow]}>
      <Result type={type} childrenWrapperStyle={!desktop && styles.growing}>
        <ResultHeader>{title}</ResultHeader>
        <ResultMessage>{message}</ResultMessage>
        {children}
        <View style={[styles.buttons, !desktop && styles.atTheEnd]}>
          <Button onPress={goBack}>
            <Text>Назад</Text>
          </Button>
          {otherButton && (
            <Button appearance="light" onPress={otherButton.onPress}>
              <Text>{otherButton.title}</Text>
            </Button>
          )}
        </View>
      </Result>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: 40 },
  wide: { alignSelf: 'center', width: '40%' },
  narrow: { paddingHorizontal: 25, paddingTop: 40 },
  growing: { flexGrow: 1 },
  buttons: { gap: 15, paddingTop: 20 },
  atTheEnd: { marginTop: 'auto' },
});

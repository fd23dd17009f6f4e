import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { Button, Result, ResultHeader, ResultMessage, Text, useMediaQuery } from '../../ui';

type ResultViewProps = {
  type: 'success' | 'error';
  title: string;
  message?: ReactNode;
  buttonTitle?: string;
  onButtonPress?: () => void;
  buttonLoading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** How something ended, and the way on. */
export const ResultView = ({
  type,
  title,
  message,
  buttonTitle,
  onButtonPress,
  buttonLoading,
  containerStyle,
}: ResultViewProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <Result type={type} wrapperStyle={[styles.panel, containerStyle]} childrenWrapperStyle={styles.content}>
      <ResultHeader>{title}</ResultHeader>
      {!!message && <ResultMessage>{message}</ResultMessage>}
      {!!buttonTitle && onButtonPress && (
        <Button loading={buttonLoading} onPress={onButtonPress} style={[styles.button, desktop && styles.narrow]}>
          <Text>{buttonTitle}</Text>
        </Button>
      )}
    </Result>
  );
};

const styles = StyleSheet.create({
  panel: { paddingVertical: 45 },
  content: { alignItems: 'center', flexGrow: 1 },
  button: { marginTop: 'auto', width: '100%' },
  narrow: { maxWidth: 400 },
});

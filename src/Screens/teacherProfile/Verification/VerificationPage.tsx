import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { selectVerification } from '../../../features/teacherProfile/verification';
import { Spinner, Text } from '../../../ui';
import { LoadFailure } from '../../../widgets/LoadFailure';

/** One page of the verification, once the server has told how far the documents are. */
export const VerificationPage = ({ children }: { children: ReactNode }) => {
  const { initialized, loadingError, controls } = useSelector(selectVerification);
  if (!initialized && !loadingError) return <Spinner style={styles.fill} />;
  return (
    <ScrollView style={styles.fill} contentContainerStyle={styles.page}>
      {loadingError ? (
        <LoadFailure message="Не удалось загрузить данные о верификации" onRetry={controls.retryLoading} />
      ) : (
        children
      )}
    </ScrollView>
  );
};

/** What a page tells, above the way to act on it. */
export const Explanation = ({ title, paragraphs }: { title: string; paragraphs: ReactNode[] }) => (
  <View style={styles.explanation}>
    <Text role="heading" fontStyle="bold" fontSize={25}>
      {title}
    </Text>
    {paragraphs.map((paragraph, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the paragraphs never change
      <Text key={index} appearance="secondary" lineHeight={25}>
        {paragraph}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: 25, padding: 15, paddingBottom: 40 },
  explanation: { gap: 15 },
});

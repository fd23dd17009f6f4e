import { StyleSheet, View } from 'react-native';
import { Palette } from '../../../../app/theme';
import { Progress, Spinner, Text } from '../../../../ui';
import { LoadFailure } from '../../../../widgets/LoadFailure';
import { ResultView } from '../../../../widgets/ResultView';

type UploadingStepProps = {
  /** In percent. */
  progress: number;
  complete: boolean;
  /** Of a failure, or empty. */
  error: string;
  /** While the picture goes up. */
  uploadingText: string;
  /** When it is there. */
  doneText: string;
  onRetry: () => void;
  onClose: () => void;
};

/** A picture on its way to the profile, and how that ended. */
export const UploadingStep = ({
  progress,
  complete,
  error,
  uploadingText,
  doneText,
  onRetry,
  onClose,
}: UploadingStepProps) => {
  if (complete) {
    return (
      <ResultView
        type="success"
        title="Отлично!"
        message={`${doneText}\nПроверка обычно занимает 1-2 рабочих дня.`}
        buttonTitle="Закрыть"
        onButtonPress={onClose}
        containerStyle={styles.result}
      />
    );
  }
  const isSent = progress >= 100;
  return (
    <View style={styles.centred}>
      {error ? (
        <LoadFailure message={error} onRetry={onRetry} />
      ) : (
        <>
          <Progress
            percentage={progress}
            radius={100}
            strokeWidth={20}
            fontSize={25}
            color={Palette.Primary()}
            aria-label={uploadingText}
          />
          <View style={styles.text}>
            {isSent && <Spinner size="small" />}
            <Text>{isSent ? 'Обрабатываем изображение...' : uploadingText}</Text>
          </View>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  result: { width: '100%', maxWidth: 400, alignSelf: 'center', paddingVertical: 0 },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 15 },
  text: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 30 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VerifyingDocumentType } from '../../../api';
import { type Slices, useSelector } from '../../../app/store';
import { Palette, uiProperties } from '../../../app/theme';
import { Button, Text } from '../../../ui';
import { Dialog } from '../../../widgets/Dialog';
import { ResultView } from '../../../widgets/ResultView';
import { ImageFilePreview } from './ImageFilePreview';

const titles = {
  [VerifyingDocumentType.Person]: 'Верификация личности',
  [VerifyingDocumentType.Status]: 'Верификация статуса',
  [VerifyingDocumentType.Education]: 'Верификация образования',
};

const TRY_AGAIN = 'Пожалуйста, повторите попытку. Если ошибка повторится, обратитесь в поддержку.';

const selectDocument = ({ verification: { state, controls } }: Slices) => ({
  file: state.file,
  type: state.verificationData?.type ?? VerifyingDocumentType.Person,
  isUploading: state.documentUploading,
  isUploaded: state.documentSuccessfullyUploaded,
  hasFailed: state.documentUploadingError,
  refusal: state.documentRefusal,
  controls,
});

/** Shows the picked photo, sends it and tells how that went. */
export const DocumentPreviewModal = ({ onSent }: { onSent: () => void }) => {
  const current = useSelector(selectDocument);
  // A closed dialog keeps what it showed until it has left.
  const [shown, setShown] = useState(current);
  if (current.file && current !== shown) setShown(current);
  const { file, type, isUploading, isUploaded, hasFailed, refusal, controls } = shown;

  const closeSent = () => {
    controls.resetDocument();
    onSent();
  };

  const renderContent = () => {
    if (isUploaded) {
      return (
        <ResultView
          type="success"
          title="Отлично!"
          message="Документ успешно загружен и будет обработан нашими специалистами в течение 2 рабочих дней"
          buttonTitle="Закрыть"
          onButtonPress={closeSent}
        />
      );
    }
    if (hasFailed) {
      return (
        <ResultView
          type="error"
          title="Упс!"
          message={`При загрузке документа произошла ошибка. ${refusal || TRY_AGAIN}`}
          // A refused photo needs another one. One that only got lost isn't taken anew.
          buttonTitle={refusal ? 'Закрыть' : 'Повторить попытку'}
          buttonLoading={isUploading}
          onButtonPress={refusal ? controls.resetDocument : controls.verifyDocument}
        />
      );
    }
    return (
      <>
        <View style={styles.photo}>
          {file && <ImageFilePreview file={file} alt="Фото документа" resizeMode="contain" style={styles.image} />}
        </View>
        <Button loading={isUploading} onPress={controls.verifyDocument}>
          <Text>Отправить на проверку</Text>
        </Button>
      </>
    );
  };

  return (
    <Dialog
      visible={!!current.file}
      onRequestClose={controls.resetDocument}
      title={titles[type]}
      width={500}
      scrollable
      contentContainerStyle={styles.content}
    >
      {renderContent()}
    </Dialog>
  );
};

const styles = StyleSheet.create({
  content: { gap: 20 },
  photo: {
    alignItems: 'center',
    backgroundColor: Palette.Gray240(),
    borderRadius: uiProperties.roundness.formItem,
    overflow: 'hidden',
  },
  image: { width: 400, maxWidth: '100%', height: 500 },
});

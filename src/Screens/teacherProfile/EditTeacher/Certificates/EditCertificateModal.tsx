import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import { selectCertificateEditor } from '../../../../features/teacherProfile/teacherEdit';
import { useMediaQuery } from '../../../../ui';
import { Dialog } from '../../../../widgets/Dialog';
import { PickImageStep } from '../imageSteps/PickImageStep';
import { UploadingStep } from '../imageSteps/UploadingStep';
import { useUntilGone } from '../useUntilGone';
import { CropCertificateStep } from './CropCertificateStep';
import { EditDescriptionStep } from './EditDescriptionStep';

/** Of a picture and of what is cut out of it, in pixels. */
const MIN_SIDE = 800;

const ADVICE = [
  'Дипломы и сертификаты в анкете дополнительно подчеркнут ваше образование и квалификацию, это повысит доверие и увеличит ваши шансы на привлечение учеников.',
  'Вы можете загрузить дипломы об образовании, сертификаты о дополнительном обучении, повышении квалификации, а также другие документы, подтверждающие ваше профессиональное развитие.',
  `Изображения JPEG или PNG, объем до 10 МБ, минимальный размер изображения: ${MIN_SIDE}х${MIN_SIDE}px`,
];

const Scrolling = ({ children }: { children: ReactNode }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.scrolling}
      contentContainerStyle={[styles.scrolled, desktop && styles.centred]}
    >
      {children}
    </ScrollView>
  );
};

const Step = (editor: ReturnType<typeof selectCertificateEditor>) => {
  const { editCertificate, certificateEditControls } = editor;
  switch (editCertificate.step) {
    case 'pickFile':
      return (
        <PickImageStep
          title="Рекомендации по загрузке документов"
          advice={ADVICE}
          minImageSizePx={{ width: MIN_SIDE, height: MIN_SIDE }}
          onSelect={certificateEditControls.setFile}
        />
      );
    case 'cropCertificate':
      return (
        <Scrolling>
          <CropCertificateStep {...editor} minSide={MIN_SIDE} />
        </Scrolling>
      );
    case 'editCertificateName':
      return (
        <Scrolling>
          <EditDescriptionStep {...editor} />
        </Scrolling>
      );
    case 'uploadCertificate':
      return (
        <UploadingStep
          progress={editCertificate.loadingProgress}
          complete={editCertificate.uploadingComplete}
          error={editCertificate.uploadingError}
          uploadingText="Загружаем ваш документ..."
          doneText="Документ загружен и будет виден в публичной анкете после проверки."
          onRetry={certificateEditControls.uploadCertificate}
          onClose={certificateEditControls.reset}
        />
      );
  }
};

/** Adds a document: its picture is chosen, cropped, described and sent. One that is there opens on its description. */
export const EditCertificateModal = () => {
  const current = useSelector(selectCertificateEditor);
  const { editorVisibility } = current.editCertificate;
  const editor = useUntilGone(current, editorVisibility);
  const { certificate } = editor.editCertificate;
  return (
    <Dialog
      visible={editorVisibility}
      onRequestClose={editor.certificateEditControls.reset}
      title={certificate.id ? 'Редактировать документ' : 'Загрузка документа'}
      width={800}
      height={720}
    >
      <Step {...editor} />
    </Dialog>
  );
};

const styles = StyleSheet.create({
  // The cropper's handles stand out of it.
  scrolling: { margin: -10 },
  scrolled: { padding: 10, flexGrow: 1 },
  centred: { justifyContent: 'center' },
});

import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../../../app/theme';
import type { selectCertificateEditor } from '../../../../features/teacherProfile/teacherEdit';
import { Button, Text, useMediaQuery } from '../../../../ui';
import { FreehandCropper } from '../../../../widgets';
import { DescriptionInput } from './DescriptionInput';

type CropCertificateStepProps = ReturnType<typeof selectCertificateEditor> & {
  /** In pixels. */
  minSide: number;
};

/** The part of a chosen picture that shows the document, and what it is. */
export const CropCertificateStep = ({
  editCertificate,
  certificateEditControls: edit,
  minSide,
}: CropCertificateStepProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { file, rectCropParams, certificate, validity } = editCertificate;
  return (
    <View style={desktop ? styles.row : styles.column}>
      <View style={desktop && styles.cropper}>
        {file && (
          <FreehandCropper
            key={file.imagePreview}
            file={file}
            minWidth={minSide}
            minHeight={minSide}
            onChange={edit.setCropParams}
          />
        )}
      </View>
      <View style={desktop ? styles.beside : styles.below}>
        <DescriptionInput
          value={certificate.name}
          onChangeText={edit.setCertificateName}
          invalidMessage={validity.certificateName}
        />
        {/* The cropper reports its first choice as soon as it is drawn. */}
        <Button
          disabled={!rectCropParams.width}
          onPress={() => edit.checkValidity({ onValid: edit.uploadCertificate })}
        >
          <Text>Загрузить документ</Text>
        </Button>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 30 },
  column: { gap: 25 },
  cropper: { width: 350 },
  beside: { flex: 1, justifyContent: 'space-between', gap: 25 },
  below: { gap: 25 },
});

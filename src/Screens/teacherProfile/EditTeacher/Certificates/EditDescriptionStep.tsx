import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries, Palette, uiProperties } from '../../../../app/theme';
import { type selectCertificateEditor, selectControls } from '../../../../features/teacherProfile/teacherEdit';
import { useMediaQuery } from '../../../../ui';
import { AutoResizingImage } from '../../../../widgets/TeacherInfo';
import { EditorFooter } from '../EditorFooter';
import { DescriptionInput } from './DescriptionInput';

/** A document of the profile: only its description can be changed. */
export const EditDescriptionStep = ({
  editCertificate: { certificate, validity },
  certificateEditControls: edit,
}: ReturnType<typeof selectCertificateEditor>) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { width } = useWindowDimensions();
  const { controls } = useSelector(selectControls);
  const save = () =>
    edit.checkValidity({
      onValid: (checked) => {
        controls.saveCertificate(checked.certificate);
        edit.reset();
      },
    });
  const remove = () => {
    if (certificate.id) controls.deleteCertificate(certificate.id);
    edit.reset();
  };
  return (
    <View style={styles.page}>
      <View style={desktop ? styles.row : styles.column}>
        <View style={[styles.preview, desktop && styles.half]}>
          {/* The picture measures its place once: a turned phone needs a new one. */}
          <AutoResizingImage key={width} source={{ uri: certificate.imageUrl }} />
        </View>
        <View style={desktop && styles.half}>
          <DescriptionInput
            value={certificate.name}
            onChangeText={edit.setCertificateName}
            invalidMessage={validity.certificateName}
          />
        </View>
      </View>
      <EditorFooter
        saveButtonTitle="Сохранить"
        onPressSave={save}
        deleteButtonTitle="Удалить"
        onPressDelete={remove}
        deleteDialogText="Вы действительно хотите удалить этот документ?"
      />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { gap: 25 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  column: { gap: 25 },
  half: { width: '48%' },
  preview: {
    height: 400,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: uiProperties.roundness.formItem,
    overflow: 'hidden',
    backgroundColor: Palette.Gray240(),
  },
});

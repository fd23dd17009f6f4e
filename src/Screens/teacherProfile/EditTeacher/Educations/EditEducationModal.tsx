import { StyleSheet, View } from 'react-native';
import { dayjs } from '../../../../app/dates';
import { useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import { selectControls, selectEducationEditor } from '../../../../features/teacherProfile/teacherEdit';
import { useMediaQuery } from '../../../../ui';
import {
  InstitutionDivisionSelect,
  InstitutionSelectAutocomplete,
  LocalitySelectAutocomplete,
  SpecialitySelect,
  YearSelect,
} from '../../../../widgets';
import { Dialog } from '../../../../widgets/Dialog';
import { CommentsInput } from '../CommentsInput';
import { EditorFooter } from '../EditorFooter';
import { type FieldRef, useFirstMistake } from '../useFirstMistake';
import { useUntilGone } from '../useUntilGone';

type EducationEditor = ReturnType<typeof selectEducationEditor>;

/** Each of the first fields can be filled in once the one before it is, within which it searches. */
const EducationFields = ({
  educationLocality,
  editedEducation,
  validity,
  educationEditControls: edit,
  fieldRef,
}: EducationEditor & { fieldRef: FieldRef }) => {
  const { institution, institutionDivision, speciality, graduationYear, comments } = editedEducation;
  const { desktop } = useMediaQuery(mediaQueries);
  const thisYear = dayjs().year();
  return (
    <>
      <View ref={fieldRef('locality')}>
        <LocalitySelectAutocomplete
          label="Город (в котором вы учились)"
          value={educationLocality}
          onSelect={edit.setLocality}
          onCreate={edit.setLocality}
          invalidMessage={validity.locality}
        />
      </View>
      <View ref={fieldRef('institution')}>
        <InstitutionSelectAutocomplete
          label="Учебное заведение"
          localityId={typeof educationLocality === 'string' ? undefined : educationLocality?.id}
          getInstitutionsMW={edit.searchInstitutions}
          value={institution ?? editedEducation.institutionName}
          onSelect={edit.setInstitution}
          onCreate={edit.setInstitution}
          disabled={!educationLocality}
          invalidMessage={validity.institution}
        />
      </View>
      <View ref={fieldRef('institutionDivision')}>
        <InstitutionDivisionSelect
          label="Факультет"
          institutionId={institution?.id}
          value={institutionDivision ?? editedEducation.divisionName}
          onSelect={edit.setInstitutionDivision}
          onCreate={edit.setInstitutionDivision}
          disabled={!institution && !editedEducation.institutionName}
          invalidMessage={validity.institutionDivision}
        />
      </View>
      <View ref={fieldRef('speciality')}>
        <SpecialitySelect
          label="Специальность (как в дипломе)"
          value={speciality}
          onSelect={edit.setSpeciality}
          onCreate={edit.setSpeciality}
          invalidMessage={validity.speciality}
        />
      </View>
      <View ref={fieldRef('graduationYear')} style={desktop && styles.year}>
        <YearSelect
          label="Год окончания"
          yearsFrom={thisYear - 70}
          yearsTo={thisYear + 8}
          yearsDescendingOrder
          // The server may send it as a text.
          value={Number(graduationYear)}
          onChange={edit.setGraduationYear}
          invalidMessage={validity.graduationYear}
        />
      </View>
      <CommentsInput value={comments} onChangeText={edit.setComments} />
    </>
  );
};

export const EditEducationModal = () => {
  const { controls } = useSelector(selectControls);
  const current = useSelector(selectEducationEditor);
  const editor = useUntilGone(current, current.visible);
  const { scrollViewRef, fieldRef, scrollToFirstMistake } = useFirstMistake();
  const { checkValidity, closeEducationEditor } = editor.educationEditControls;
  const { id } = editor.editedEducation;
  const remove = (stored: number) => {
    controls.deleteEducation(stored);
    closeEducationEditor();
  };
  return (
    <Dialog
      visible={current.visible}
      onRequestClose={closeEducationEditor}
      title={id ? 'Редактировать образование' : 'Добавить образование'}
      width={700}
      scrollable
      scrollViewRef={scrollViewRef}
    >
      <View style={styles.fields}>
        <EducationFields {...editor} fieldRef={fieldRef} />
        <View style={styles.footer}>
          <EditorFooter
            saveButtonTitle={id ? 'Сохранить образование' : 'Добавить образование'}
            onPressSave={() => checkValidity({ onValid: controls.saveEducation, onInvalid: scrollToFirstMistake })}
            deleteButtonTitle="Удалить образование"
            onPressDelete={id ? () => remove(id) : undefined}
            deleteDialogText="Вы действительно хотите удалить образование?"
          />
        </View>
      </View>
    </Dialog>
  );
};

const styles = StyleSheet.create({ fields: { gap: 15 }, year: { width: '30%' }, footer: { marginTop: 10 } });

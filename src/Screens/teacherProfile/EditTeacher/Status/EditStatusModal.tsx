/*
 * A dialog for editing the teacher's status together with the details that this status calls for.
 * The edited copy lives in the store: each field writes to it through the editor's controls and
 * shows the validity message kept for it. The chosen status picks the component for the details
 * from a table. Saving goes through the validity check, which passes a valid status on to the
 * profile's controls.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dayjs } from '../../../../app/dates';
import { useSelector } from '../../../../app/store';
import { TeacherStatus } from '../../../../enums';
import {
  readGraduationDate,
  selectControls,
  selectStatusEditor,
} from '../../../../features/teacherProfile/teacherEdit';
import {
  CountrySelect,
  InstitutionSelect,
  IsTeacherStatusNotDisplaySelect,
  LocalitySelect,
  MonthYearSelect,
  RussianLevelSelect,
  TeacherStatusDropdownSelect,
} from '../../../../widgets';
import { Dialog } from '../../../../widgets/Dialog';
import { EditorFooter } from '../EditorFooter';
import { useUntilGone } from '../useUntilGone';

/**
 * Taken from the selector, so the fields below follow the editor's shape in the store without a
 * second declaration.
 */
type StatusEditor = ReturnType<typeof selectStatusEditor>;

/** Of students and postgraduates. */
const GraduationDate = ({ editedStatus, validity, statusEditControls }: StatusEditor) => {
  // The years offered move with the calendar: in 2030 the bounds would be 2030 and 2040. The
  // chosen month is stored as text without a time zone, so March 2031 becomes
  // "2031-03-01T00:00:00".
  const thisYear = dayjs().year();
  return (
    <MonthYearSelect
      label="Предполагаемая дата окончания учебного заведения"
      yearsFrom={thisYear}
      yearsTo={thisYear + 10}
      value={readGraduationDate(editedStatus.statusRelevantDate)}
      onChange={({ date }) => statusEditControls.setStatusRelevantDate(date.format('YYYY-MM-DD[T]HH:mm:ss'))}
      invalidMessage={validity.statusRelevantDate}
    />
  );
};

/** Of those who teach at a school or a university. */
const Workplace = ({ editedStatus, validity, statusEditControls }: StatusEditor) => {
  // Institutions are searched within a locality and need its id, so their field waits until a town
  // is chosen. The last checkbox asks the opposite of what is stored: it is ticked when
  // isStatusDisplay is false.
  const { teacherStatus, locality, statusInstitution, isStatusDisplay } = editedStatus;
  return (
    <>
      <View>
        <LocalitySelect
          label="Город, в котором вы работаете"
          selected={locality}
          onSelect={statusEditControls.setLocality}
          invalidMessage={validity.locality}
        />
      </View>
      {locality && (
        <>
          <View>
            <InstitutionSelect
              label={teacherStatus?.id === TeacherStatus.SCHOOL_TEACHER ? 'Школа' : undefined}
              localityId={locality.id}
              getInstitutionsMW={statusEditControls.searchInstitutions}
              selected={statusInstitution}
              onSelect={statusEditControls.setStatusInstitution}
              invalidMessage={validity.statusInstitution}
            />
          </View>
          <IsTeacherStatusNotDisplaySelect
            selected={!isStatusDisplay}
            onSelect={statusEditControls.toggleIsStatusDisplay}
          />
        </>
      )}
    </>
  );
};

/**
 * The level travels in the select as an object with a value, while the store keeps the bare value,
 * hence the wrapping on the way in and the unwrapping on the way out.
 */
const NativeSpeaker = ({ editedStatus, validity, allRussianLevels, statusEditControls }: StatusEditor) => (
  <>
    <View>
      <RussianLevelSelect
        russianLevels={allRussianLevels}
        selected={{ value: editedStatus.russianLevel }}
        onSelect={({ value }) => statusEditControls.setRussianLevel(value)}
        invalidMessage={validity.russianLevel}
      />
    </View>
    <View>
      <CountrySelect
        selected={editedStatus.homeCountry}
        onSelect={statusEditControls.setHomeCountry}
        invalidMessage={validity.homeCountry}
      />
    </View>
  </>
);

/** What else is asked of each status. */
const detailsOf = {
  [TeacherStatus.STUDENT]: GraduationDate,
  [TeacherStatus.GRADUATE]: GraduationDate,
  [TeacherStatus.SCHOOL_TEACHER]: Workplace,
  [TeacherStatus.COLLEGE_TEACHER]: Workplace,
  [TeacherStatus.NATIVE_SPEAKER]: NativeSpeaker,
  [TeacherStatus.SELF_EMPLOYED_TEACHER]: undefined,
  [TeacherStatus.NOT_SET]: undefined,
};

/**
 * The whole editor is passed on to the details as props, so every component in the table has to
 * accept the same shape, even if it reads just a part of it.
 */
const StatusFields = (editor: StatusEditor) => {
  const { editedStatus, validity, statusEditControls } = editor;
  const { controls } = useSelector(selectControls);
  // Each choice of a status, the same one included, empties the details: their fields begin anew.
  const [choices, setChoices] = useState(0);
  // A teacher without a status is treated as NOT_SET, which has an entry in the table but no
  // component, so the form then shows the status field alone.
  const status = editedStatus.teacherStatus?.id ?? TeacherStatus.NOT_SET;
  const Details = detailsOf[status];
  return (
    <View style={styles.fields}>
      <View>
        <TeacherStatusDropdownSelect
          selectedTeacherStatus={status}
          onSelect={(chosen) => {
            // The count goes up even when the same status is picked. It serves as the key of the
            // details, so React mounts them afresh and whatever the old fields held in local state
            // goes too.
            statusEditControls.setTeacherStatus(chosen);
            setChoices(choices + 1);
          }}
          invalidMessage={validity.teacherStatus}
        />
      </View>
      {Details && <Details key={choices} {...editor} />}
      <View style={styles.footer}>
        <EditorFooter
          saveButtonTitle="Сохранить"
          onPressSave={() => statusEditControls.checkValidity({ onValid: controls.saveTeacherStatus })}
        />
      </View>
    </View>
  );
};

/**
 * Needs no props: the store decides whether the dialog is open, and the section that opens it does
 * so through the same controls.
 */
export const EditStatusModal = () => {
  const current = useSelector(selectStatusEditor);
  // Visibility is read from the current state, while the content is drawn from what the hook
  // returns; keep the two apart, or the content would follow the store directly while the dialog
  // goes away.
  const editor = useUntilGone(current, current.visible);
  return (
    <Dialog
      visible={current.visible}
      onRequestClose={editor.statusEditControls.closeStatusEditor}
      title="Редактировать статус"
      width={550}
      scrollable
    >
      <StatusFields {...editor} />
    </Dialog>
  );
};

const styles = StyleSheet.create({ fields: { gap: 15 }, footer: { marginTop: 15 } });

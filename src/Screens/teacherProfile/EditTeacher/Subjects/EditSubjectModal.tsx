/*
 * A dialog for adding a subject or editing a stored one. The edited copy and its validity messages
 * live in the store, and the fields change them through the editor's controls. On saving, the
 * check either hands over a valid subject, which is saved before the dialog closes, or reports the
 * messages, and the dialog scrolls to the first field at fault. For that to work, each field
 * registers its element under the name that its message has.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { selectControls, selectSubjectEditor } from '../../../../features/teacherProfile/teacherEdit';
import { isKnowledgeLevelPossible } from '../../../../orderParams';
import { Select, Text } from '../../../../ui';
import { LoadingOrError } from '../../../../widgets';
import { Dialog } from '../../../../widgets/Dialog';
import { CommentsInput } from '../CommentsInput';
import { EditorFooter } from '../EditorFooter';
import { type FieldRef, useFirstMistake } from '../useFirstMistake';
import { useUntilGone } from '../useUntilGone';
import { ListOfCheckboxes } from './ListOfCheckboxes';
import { PriceFields } from './PriceFields';

/**
 * Derived from the selector, so a change of the editor's state shows up here as a type error.
 */
type SubjectEditor = ReturnType<typeof selectSubjectEditor>;
type FormProps = SubjectEditor & { fieldRef: FieldRef };

/**
 * Subjects are listed under their group names. Ids are numbers, while the list wants text for its
 * keys, hence the conversion.
 */
const SubjectField = ({ allSubjects, editedSubject, validity, subjectEditControls, fieldRef }: FormProps) => (
  <View ref={fieldRef('subject')}>
    <Select
      placeholder="выберите предмет"
      sections={allSubjects.map(({ groupName, subjects }) => ({ title: groupName, data: subjects }))}
      getTitle={({ name }) => name}
      keyExtractor={({ id }) => String(id)}
      selected={editedSubject?.subject}
      onSelect={subjectEditControls.setSubject}
      invalidMessage={validity.subject}
    />
  </View>
);

/** What the teacher teaches of the subject, to whom and for how much. */
const Details = ({ fieldRef, ...editor }: FormProps) => {
  // The controls are renamed to keep the many handlers below short.
  const { editedSubject, knowledgeLevels, pupilCategories, validity, subjectEditControls: edit } = editor;
  // The sections and additions come from the subject itself, so until one is chosen there is
  // nothing to ask.
  if (!editedSubject) return null;
  // This is the catalogue entry with all the choices it offers; editedSubject holds the ones that
  // are ticked.
  const { subject } = editedSubject;
  return (
    <>
      <ListOfCheckboxes
        title="Разделы"
        list={subject.divisions}
        checkedList={editedSubject.divisions}
        onPress={edit.toggleDivision}
        invalidMessage={validity.divisions}
        ref={fieldRef('divisions')}
      />
      {isKnowledgeLevelPossible(subject.id) && (
        <ListOfCheckboxes
          title="Уровень знаний"
          list={knowledgeLevels}
          checkedList={editedSubject.knowledgeLevels}
          onPress={edit.toggleKnowledgeLevel}
          invalidMessage={validity.knowledgeLevels}
          ref={fieldRef('knowledgeLevels')}
        />
      )}
      <ListOfCheckboxes
        title="Дополнения"
        list={subject.additions}
        checkedList={editedSubject.additions}
        onPress={edit.toggleAddition}
        invalidMessage={validity.additions}
        ref={fieldRef('additions')}
      />
      <ListOfCheckboxes
        title="Категории учеников"
        list={pupilCategories}
        checkedList={editedSubject.categories}
        onPress={edit.toggleCategory}
        invalidMessage={validity.categories}
        ref={fieldRef('categories')}
      />
      <Text role="heading" headingLevel={3} fontStyle="medium" fontSize={18}>
        Стоимость занятий
      </Text>
      <PriceFields subject={editedSubject} validity={validity} subjectEditControls={edit} fieldRef={fieldRef} />
      <CommentsInput value={editedSubject.pureComments} onChangeText={edit.setPureComments} />
    </>
  );
};

/**
 * The messages are passed to the callback directly, so it needn't wait for a new render to learn
 * what failed.
 */
type BodyProps = FormProps & { onInvalid: (messages: SubjectEditor['validity']) => void };

const EditSubjectModalBody = ({ onInvalid, ...editor }: BodyProps) => {
  const { initialized, loadingError, editedSubject, subjectEditControls } = editor;
  const { retryLoading, checkValidity, closeSubjectEditor } = subjectEditControls;
  const { controls } = useSelector(selectControls);
  // Present for a stored subject. It decides whether the footer gets a delete action; without it
  // none is passed.
  const id = editedSubject?.id;
  // The return stands below the useSelector call, because hooks must run in the same order on each
  // render. Until the lists are loaded, this takes the place of the whole form, with a way to try
  // again.
  if (!initialized) {
    return (
      <LoadingOrError
        loading
        error={loadingError}
        errorMessage="Не удалось загрузить предметы"
        onRetry={retryLoading}
      />
    );
  }
  const save = () =>
    checkValidity({
      onInvalid,
      // What gets saved is the subject that the check hands over, not the one from this render.
      // The dialog closes without waiting for the server.
      onValid: (subject) => {
        controls.saveSubject(subject);
        closeSubjectEditor();
      },
    });
  // Takes the id as an argument, because the check for its presence is made where the handler is
  // passed, and the type is narrowed to a number there.
  const remove = (stored: number) => {
    controls.deleteSubject(stored);
    closeSubjectEditor();
  };
  return (
    <View style={styles.fields}>
      <SubjectField {...editor} />
      <Details {...editor} />
      <View style={styles.footer}>
        <EditorFooter
          saveButtonTitle="Сохранить предмет"
          onPressSave={save}
          deleteButtonTitle="Удалить предмет"
          onPressDelete={id ? () => remove(id) : undefined}
          deleteDialogText="Вы действительно хотите удалить предмет?"
        />
      </View>
    </View>
  );
};

/**
 * Joins the three parts: the store's state, the copy that the content is drawn from, and the refs
 * for scrolling.
 */
export const EditSubjectModal = () => {
  const current = useSelector(selectSubjectEditor);
  // Open or closed comes from the current state; the title and the form use the hook's result, so
  // they must not be switched to the current state one by one.
  const editor = useUntilGone(current, current.editorVisibility);
  // The refs of the fields and of the scrolling container come from one hook call, which ties them
  // together; a second call would know nothing of these fields.
  const { scrollViewRef, fieldRef, scrollToFirstMistake } = useFirstMistake();
  return (
    <Dialog
      visible={current.editorVisibility}
      onRequestClose={editor.subjectEditControls.closeSubjectEditor}
      title={editor.editedSubject?.id ? 'Редактировать предмет' : 'Добавить предмет'}
      width={900}
      scrollable
      scrollViewRef={scrollViewRef}
    >
      <EditSubjectModalBody {...editor} fieldRef={fieldRef} onInvalid={scrollToFirstMistake} />
    </Dialog>
  );
};

const styles = StyleSheet.create({ fields: { gap: 20 }, footer: { marginTop: 10 } });

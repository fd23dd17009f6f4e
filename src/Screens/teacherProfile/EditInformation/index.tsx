import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppEvents, useEvent } from '../../../app/events';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { cleanHtml, replaceBracketsInHTMLString } from '../../../app/utils';
import {
  selectControls,
  selectTeacherEdit,
  selectTeacherInformation,
} from '../../../features/teacherProfile/teacherEdit';
import { askBeforeClosing } from '../../../platform/askBeforeClosing';
import { showAlert } from '../../../services';
import { Button, KeyboardAvoidingView, Text, useMediaQuery } from '../../../ui';
import { LoadingOrError } from '../../../widgets';
import { RichEditor, toTextHtml } from '../../../widgets/RichEditor';

const toHtml = (text: string) => replaceBracketsInHTMLString({ htmlString: text, replaceWith: 'angle' });

/** The server may write the spaces and signs of a saved text in its own way, which makes no other text of it. */
const toWords = (text: string) => toTextHtml(toHtml(text)).replace(/\s/g, '');

const InformationForm = () => {
  const { goBack } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  const { controls } = useSelector(selectControls);
  const { information } = useSelector(selectTeacherInformation);
  /** What the writing is based on. */
  const [stored, setStored] = useState({ text: information, reading: 0 });
  const initialHtml = toHtml(stored.text);
  const [html, setHtml] = useState(initialHtml);
  const hasChanged = html !== initialHtml;
  const isUnsaved = useEffectEvent(() => hasChanged);
  useEffect(() => askBeforeClosing(() => isUnsaved()), []);

  const isOutdated = information !== stored.text && toWords(information) !== toWords(stored.text);
  if (isOutdated && !hasChanged) {
    setStored({ text: information, reading: stored.reading + 1 });
    setHtml(toHtml(information));
  }

  const [press, setPress] = useState<'none' | 'reading' | 'read'>('none');
  const read = async () => {
    setPress('reading');
    setPress((await controls.readNow()) ? 'read' : 'none');
  };

  const store = () => {
    // An emptied field still holds the break of its line.
    const written = cleanHtml(html).trim() ? html : '';
    const changed = cleanHtml(replaceBracketsInHTMLString({ htmlString: written, replaceWith: 'square' }));
    const text = hasChanged ? changed : information;
    setStored({ ...stored, text });
    controls.saveTeacherInformation(text);
  };
  const save = () => {
    store();
    goBack();
  };
  const askToReplace = () =>
    showAlert?.({
      title: 'Внимание',
      message: 'Пока вы писали, текст изменили в другом окне или на другом устройстве. Заменить его вашим?',
      actions: [
        { title: 'Отмена', type: 'cancel' },
        { title: 'Заменить', onPress: save },
      ],
    });
  // What he has written until the answer came is saved, too.
  const finishPress = useEffectEvent(() => {
    setPress('none');
    if (isOutdated) askToReplace();
    else save();
  });
  useEffect(() => {
    if (press === 'read') finishPress();
  }, [press]);

  // Whoever leaves before the answer has pressed all the same.
  const leave = useEffectEvent(() => {
    if (press !== 'reading') return;
    setPress('none');
    store();
  });
  useEffect(() => () => leave(), []);
  useEvent(AppEvents.BACKGROUND_STATE, () => leave());

  return (
    <KeyboardAvoidingView>
      <View style={[styles.page, desktop && styles.dialog]}>
        <RichEditor key={stored.reading} aria-label="О репетиторе" initialHtml={initialHtml} onChange={setHtml} />
        <Button loading={press !== 'none'} onPress={read} style={desktop && styles.half}>
          <Text>Сохранить</Text>
        </Button>
      </View>
    </KeyboardAvoidingView>
  );
};

/** The teacher's text about himself, for the profile that lies beneath. A browser's "Forward" opens both at once. */
const EditInformation = () => {
  const { teacherInfoRequest, loadingError, controls } = useSelector(selectTeacherEdit);
  if (!teacherInfoRequest && !loadingError) return <InformationForm />;
  return (
    <LoadingOrError
      loading={teacherInfoRequest}
      error={loadingError}
      errorMessage="Не удалось загрузить анкету"
      onRetry={controls.retryLoading}
    />
  );
};

export default EditInformation;

const styles = StyleSheet.create({
  page: { flex: 1, gap: 15, padding: 15 },
  dialog: { padding: 30 },
  half: { width: '50%', alignSelf: 'center' },
});

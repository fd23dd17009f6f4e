import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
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
import { Button, KeyboardAvoidingView, Text, useMediaQuery } from '../../../ui';
import { LoadingOrError } from '../../../widgets';
import { RichEditor } from '../../../widgets/RichEditor';

const InformationForm = () => {
  const { goBack } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  const { controls } = useSelector(selectControls);
  const { information } = useSelector(selectTeacherInformation);
  const [initialHtml] = useState(() => replaceBracketsInHTMLString({ htmlString: information, replaceWith: 'angle' }));
  const [html, setHtml] = useState(initialHtml);
  const hasChanged = html !== initialHtml;
  const isUnsaved = useEffectEvent(() => hasChanged);
  useEffect(() => askBeforeClosing(() => isUnsaved()), []);

  const save = () => {
    const changed = cleanHtml(replaceBracketsInHTMLString({ htmlString: html, replaceWith: 'square' }));
    controls.saveTeacherInformation(hasChanged ? changed : information);
    goBack();
  };
  return (
    <KeyboardAvoidingView>
      <View style={[styles.page, desktop && styles.dialog]}>
        <RichEditor aria-label="О репетиторе" initialHtml={initialHtml} onChange={setHtml} />
        <Button onPress={save} style={desktop && styles.half}>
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

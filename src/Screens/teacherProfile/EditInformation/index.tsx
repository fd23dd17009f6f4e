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
  const [html, setHtml] = useState(information);
  /** The text as it was when the writing began: the editor words the stored one in its own way. */
  const [first, setFirst] = useState<string>();
  const hasChanged = useEffectEvent(() => first !== undefined && html !== first);
  useEffect(() => askBeforeClosing(() => hasChanged()), []);

  const save = () => {
    controls.saveTeacherInformation(
      cleanHtml(replaceBracketsInHTMLString({ htmlString: html, replaceWith: 'square' })),
    );
    goBack();
  };
  return (
    <KeyboardAvoidingView>
      <View style={[styles.page, desktop && styles.dialog]}>
        <RichEditor
          aria-label="О репетиторе"
          initialHtml={replaceBracketsInHTMLString({ htmlString: information, replaceWith: 'angle' })}
          onFocus={() => setFirst(first ?? html)}
          onChange={setHtml}
        />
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

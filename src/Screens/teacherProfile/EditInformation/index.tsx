import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { cleanHtml, replaceBracketsInHTMLString } from '../../../app/utils';
import { selectControls, selectTeacherInformation } from '../../../features/teacherProfile/teacherEdit';
import { Button, Text, useMediaQuery } from '../../../ui';
import { NoSuchRecord } from '../../../widgets/NoSuchRecord';
import { RichEditor } from '../../../widgets/RichEditor';

/** The teacher's text about himself, for the profile that lies beneath. */
const EditInformation = () => {
  const { goBack } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  const { controls } = useSelector(selectControls);
  const { information, isLoaded } = useSelector(selectTeacherInformation);
  const [html, setHtml] = useState(information);

  if (!isLoaded) return <NoSuchRecord message="Анкета не загружена. Откройте её снова." />;

  const save = () => {
    controls.saveTeacherInformation(
      cleanHtml(replaceBracketsInHTMLString({ htmlString: html, replaceWith: 'square' })),
    );
    goBack();
  };
  return (
    <View style={[styles.page, desktop && styles.dialog]}>
      <RichEditor
        aria-label="О репетиторе"
        initialHtml={replaceBracketsInHTMLString({ htmlString: information, replaceWith: 'angle' })}
        onChange={setHtml}
      />
      <Button onPress={save} style={desktop && styles.half}>
        <Text>Сохранить</Text>
      </Button>
    </View>
  );
};

export default EditInformation;

const styles = StyleSheet.create({
  page: { flex: 1, gap: 15, padding: 15 },
  dialog: { padding: 30 },
  half: { width: '50%', alignSelf: 'center' },
});

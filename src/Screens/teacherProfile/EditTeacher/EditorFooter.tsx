import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../../app/theme';
import { showAlert } from '../../../services';
import { Button, Text, useMediaQuery } from '../../../ui';

type EditorFooterProps = {
  saveButtonTitle: string;
  onPressSave: () => void;
  deleteButtonTitle?: string;
  /** Runs once the deletion has been confirmed; without it none is offered. */
  onPressDelete?: () => void;
  deleteDialogText?: string;
};

/** The buttons of an editor of one entry. */
export const EditorFooter = ({
  saveButtonTitle,
  onPressSave,
  deleteButtonTitle,
  onPressDelete,
  deleteDialogText,
}: EditorFooterProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const confirmDeletion = () =>
    showAlert?.({
      title: 'Внимание',
      message: deleteDialogText,
      actions: [
        { title: 'Отмена', type: 'cancel' },
        { title: 'Удалить', onPress: onPressDelete },
      ],
    });
  const deleteButton = onPressDelete && (
    <Button appearance="light" onPress={confirmDeletion} style={desktop && styles.button}>
      <Text>{deleteButtonTitle}</Text>
    </Button>
  );
  return (
    <View style={desktop ? styles.row : styles.column}>
      {desktop && deleteButton}
      <Button onPress={onPressSave} style={desktop && styles.button}>
        <Text>{saveButtonTitle}</Text>
      </Button>
      {!desktop && deleteButton}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  column: { gap: 15 },
  button: { width: 220 },
});

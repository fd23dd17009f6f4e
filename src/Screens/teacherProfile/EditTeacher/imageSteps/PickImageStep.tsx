import { ScrollView, StyleSheet, View } from 'react-native';
import { mediaQueries, Palette } from '../../../../app/theme';
import type { PickedFile } from '../../../../platform/filePicker.types';
import { showAlert } from '../../../../services';
import { Text, useMediaQuery } from '../../../../ui';
import { SelectFile } from '../../../../widgets/SelectFile';

type PickImageStepProps = {
  title: string;
  advice: string[];
  /** In pixels. */
  minImageSizePx: { width: number; height: number };
  onSelect: (file: PickedFile) => void;
};

const MAX_SIZE = 10 * 1024 * 1024;

/** What a good picture looks like, and the button that takes one. */
export const PickImageStep = ({ title, advice, minImageSizePx, onSelect }: PickImageStepProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const take = (file: PickedFile) => {
    // Its type says that it is a picture, but it can't be opened, and so not be cropped.
    if (!file.imageSize) {
      showAlert?.({
        title: 'Ошибка',
        message: 'Не удалось открыть фото. Выберите другое.',
        actions: [{ title: 'Ок' }],
      });
    } else onSelect(file);
  };
  return (
    <>
      <ScrollView style={styles.advice}>
        <Text role="heading" headingLevel={3} appearance="header">
          {title}
        </Text>
        {advice.map((paragraph) => (
          <Text key={paragraph} appearance="paragraph">
            {paragraph}
          </Text>
        ))}
      </ScrollView>
      <View style={desktop ? styles.button : styles.footer}>
        <SelectFile
          buttonTitle="Выбрать фотографию"
          accept="image"
          maxNumberOfFiles={1}
          maxFileSizeBytes={MAX_SIZE}
          minImageSizePx={minImageSizePx}
          onSelect={([file]) => file && take(file)}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  advice: { flexGrow: 1, flexShrink: 1 },
  button: { width: 350, alignSelf: 'center' },
  footer: {
    marginHorizontal: -25,
    paddingHorizontal: 25,
    paddingTop: 15,
    borderTopWidth: 1,
    borderColor: Palette.Gray240(),
  },
});

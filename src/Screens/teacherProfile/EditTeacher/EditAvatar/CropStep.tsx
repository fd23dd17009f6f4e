import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import { selectTeacherAvatar } from '../../../../features/teacherProfile/teacherEdit';
import { AvatarRequirements } from '../../../../features/teacherProfile/teacherEditQuiz/constants';
import { Button, ignoreSecondPress, Text, useMediaQuery } from '../../../../ui';
import { Crop } from '../../../../widgets';
import { AvatarPreview } from './AvatarPreview';
import { CropTip } from './CropTip';

const { minShortEdge, minLongEdge } = AvatarRequirements;

/** The two parts of the photo that are chosen one after the other. */
const versions = {
  rect: {
    title: 'Прямоугольная версия',
    frame: { cropFrameWidth: 2, cropFrameHeight: 3.2, minWidth: minShortEdge, minHeight: minLongEdge },
    preview: { containerWidth: 137.5, containerHeight: 220, containerBorderRadius: 5 },
  },
  square: {
    title: 'Круглая версия',
    frame: { cropFrameWidth: 1, cropFrameHeight: 1, minWidth: minShortEdge, minHeight: minShortEdge },
    preview: { containerWidth: 180, containerHeight: 180, containerBorderRadius: 90 },
  },
};

export const CropStep = ({ step }: { step: keyof typeof versions }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  // Low windows show the buttons beneath the picture, too.
  const cropperWidth = Math.min(350, useWindowDimensions().height * 0.4);
  const { file, uri, rectCropParams, squareCropParams, avatarEditControls } = useSelector(selectTeacherAvatar);
  const { title, frame, preview } = versions[step];
  // biome-ignore lint/correctness/useExhaustiveDependencies: the second version is cropped in the place of the first
  useEffect(ignoreSecondPress, [step]);
  const cropParams = step === 'rect' ? rectCropParams : squareCropParams;

  const cropper = file && <Crop key={step} file={file} {...frame} onChange={avatarEditControls.setCropParams} />;
  // The cropper reports its first choice as soon as it is drawn.
  const next = (
    <Button disabled={!cropParams} onPress={avatarEditControls.nextStep}>
      <Text>Продолжить</Text>
    </Button>
  );

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <CropTip />
      {desktop ? (
        <View style={styles.row}>
          <View style={{ width: cropperWidth }}>{cropper}</View>
          <View style={styles.beside}>
            <View style={styles.titles}>
              <Text fontStyle="medium" fontSize={19}>
                {title}
              </Text>
              <Text appearance="secondary">предварительный просмотр</Text>
            </View>
            {!!uri && cropParams && <AvatarPreview uri={uri} cropParams={cropParams} {...preview} />}
            <View style={styles.next}>{next}</View>
          </View>
        </View>
      ) : (
        <>
          {cropper}
          {next}
        </>
      )}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { gap: 20 },
  row: { flexDirection: 'row', gap: 30 },
  beside: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  titles: { alignItems: 'center', gap: 4 },
  next: { width: '100%' },
});

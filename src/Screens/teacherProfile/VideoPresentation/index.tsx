import { mdiMonitorAccount } from '@mdi/js';
import { Platform, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { HELP_URL } from '../../../app/config';
import { mediaQueries, Palette } from '../../../app/theme';
import { useUploadVideo } from '../../../features/teacherProfile/uploadVideo';
import { linkTo } from '../../../platform/openUrl';
import {
  AnimatedView,
  Button,
  Icon,
  NoticeWarning,
  Progress,
  Spinner,
  Text,
  Touchable,
  useMediaQuery,
  usePresence,
} from '../../../ui';
import { ResultView } from '../../../widgets/ResultView';

const EXIT_DURATION = 200;

const below = { opacity: 0, transform: [{ translateY: 40 }] };
const inPlace = { opacity: 1, transform: [{ translateY: 0 }] };
const above = { opacity: 0, transform: [{ translateY: -40 }] };
const enter = { animationName: { from: below, to: inPlace }, animationDuration: 300 };
const leave = { animationName: { from: inPlace, to: above }, animationDuration: EXIT_DURATION };

/** Only the page leads there. */
const Requirements = () => {
  const text = (
    <Text appearance="secondary" lineHeight={25} textAlign="center">
      Перед загрузкой ознакомьтесь с <Text color={Palette.Primary()}>основными требованиями</Text> к видеопрезентации.
    </Text>
  );
  return Platform.OS === 'web' ? <Touchable {...linkTo(`${HELP_URL}/video-presentation`)}>{text}</Touchable> : text;
};

type StartProps = { error: string; busy: boolean; onSelect: () => void };

const Start = ({ error, busy, onSelect }: StartProps) => (
  <>
    <Icon path={mdiMonitorAccount} size={150} color={Palette.Gray210()} />
    <Text role="heading" fontStyle="bold" fontSize={25} textAlign="center">
      Видеопрезентация
    </Text>
    <Text appearance="secondary" lineHeight={25} textAlign="center">
      Анкету репетитора можно дополнить коротким видео. Это поможет ученикам наладить контакт с преподавателем ещё до
      начала занятий.
    </Text>
    <Requirements />
    <Text appearance="secondary" lineHeight={25} textAlign="center">
      Допускаются видеофайлы размером до 300 мегабайт.
    </Text>
    {error !== '' && (
      <View role="alert" style={styles.wide}>
        <NoticeWarning>{error}</NoticeWarning>
      </View>
    )}
    <Button loading={busy} onPress={onSelect} style={styles.wide}>
      <Text>Выбрать и загрузить видео</Text>
    </Button>
  </>
);

type UploadProps = { progress: number; processing: boolean; isLeaving: boolean };

const Upload = ({ progress, processing, isLeaving }: UploadProps) => (
  <AnimatedView style={[styles.upload, isLeaving ? leave : enter]}>
    <Progress
      percentage={progress}
      radius={100}
      strokeWidth={20}
      fontSize={25}
      color={Palette.Primary()}
      aria-label="Загрузка видео"
    />
    <View role="status" style={styles.stage}>
      {processing && <Spinner size="small" />}
      <Text>{processing ? 'Видео обрабатывается...' : 'Идёт загрузка...'}</Text>
    </View>
  </AnimatedView>
);

/** A short video in which the teacher presents himself. */
const VideoPresentation = () => {
  const { state, controls } = useUploadVideo();
  const { picking, progress, processing, processingCompleted, error } = state;
  const { desktop } = useMediaQuery(mediaQueries);
  const { width } = useWindowDimensions();
  const showsUpload = usePresence(progress !== null && !processingCompleted, EXIT_DURATION);

  const renderStage = () => {
    if (progress === null) return <Start error={error} busy={picking} onSelect={controls.selectVideo} />;
    if (showsUpload) return <Upload progress={progress} processing={processing} isLeaving={processingCompleted} />;
    return (
      <ResultView
        type="success"
        title="Отлично!"
        message="Ваша видеопрезентация загружена и будет доступна в вашей анкете после проверки"
      />
    );
  };

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={[styles.column, desktop ? { width: width / 2 } : styles.narrow]}>{renderStage()}</View>
    </ScrollView>
  );
};

export default VideoPresentation;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 25 },
  column: { alignItems: 'center', gap: 20, maxWidth: '100%' },
  narrow: { width: '100%', paddingHorizontal: 25 },
  wide: { width: '100%' },
  upload: { alignItems: 'center', gap: 25 },
  stage: { alignItems: 'center', flexDirection: 'row', gap: 10, minHeight: 30 },
});

import { useSelector } from '../../../../app/store';
import { selectTeacherAvatar } from '../../../../features/teacherProfile/teacherEdit';
import { AvatarRequirements } from '../../../../features/teacherProfile/teacherEditQuiz/constants';
import { Dialog } from '../../../../widgets/Dialog';
import { PickImageStep } from '../imageSteps/PickImageStep';
import { UploadingStep } from '../imageSteps/UploadingStep';
import { CropStep } from './CropStep';

const { minShortEdge: width, minLongEdge: height } = AvatarRequirements;

const ADVICE = [
  'Ученики чаще выбирают репетиторов с хорошим фото. Загрузите свой портрет крупным планом. Фото должно быть светлым и качественным. Фон — нейтральный или в рабочей обстановке.',
  'Не допускается загрузка чужих и групповых фото, фото в полный рост, фото, на которых изображено что-то иное. Не рекомендуется загружать фото, сделанные во время застолья, вечеринок и т.п.',
  `Изображения JPEG или PNG, объем до 10 МБ, минимальный размер изображения: ширина ${width}px, высота ${height}px`,
];

const Step = () => {
  const { step, photoLoadingProgress, uploadingComplete, uploadingError, avatarEditControls } =
    useSelector(selectTeacherAvatar);
  if (step === 'intro') {
    return (
      <PickImageStep
        title="Рекомендации по загрузке фото"
        advice={ADVICE}
        minImageSizePx={{ width, height }}
        onSelect={avatarEditControls.setFile}
      />
    );
  }
  if (step !== 'uploading') return <CropStep step={step} />;
  return (
    <UploadingStep
      progress={photoLoadingProgress}
      complete={uploadingComplete}
      error={uploadingError}
      uploadingText="Загружаем ваше фото..."
      doneText="Ваша фотография загружена и будет видна в публичной анкете после проверки."
      onRetry={avatarEditControls.retryUpload}
      onClose={avatarEditControls.reset}
    />
  );
};

/** Replaces the photo: a picture is chosen, cropped for the profile's card and for the round portrait, and sent. */
export const EditAvatarModal = () => {
  const { editorVisibility, avatarEditControls } = useSelector(selectTeacherAvatar);
  return (
    <Dialog
      visible={editorVisibility}
      onRequestClose={avatarEditControls.reset}
      title="Изменение фото"
      width={800}
      height={740}
    >
      <Step />
    </Dialog>
  );
};

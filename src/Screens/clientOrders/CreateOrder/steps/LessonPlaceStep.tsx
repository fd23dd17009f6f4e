import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { LessonPlace } from '../../../../enums';
import { Step } from '../../../../features/clientOrders/createOrder';
import { getLessonPlace, hasLessonPlace, isRemoteLessonPlace } from '../../../../orderParams';
import { useShownView } from '../../../../ui';
import { COUNT_FAILURE, CountedOption, getCount } from './CountedOption';
import { type RadioOption, Radios } from './Radios';
import { StepScreen } from './StepScreen';
import { StepSubheading } from './StepTexts';

const { AT_PUPIL, AT_TEACHER, REMOTE, AT_PUPIL_AT_TEACHER_REMOTE: ANYWHERE, NOT_SET } = LessonPlace;

const PLACES = [
  { place: ANYWHERE, label: 'Не важно', countName: 'AtPupilAtTeacherRemote' },
  { place: REMOTE, label: 'Онлайн', countName: 'RemoteLessonPlace' },
  { place: AT_TEACHER, label: 'У репетитора', countName: 'AtTeacherLessonPlace' },
  { place: AT_PUPIL, label: 'У ученика', countName: 'AtPupilLessonPlace' },
];

/** A press on the last option turns it off like the others, and with it all of them. */
const press = (lessonPlace: LessonPlace, place: LessonPlace) => {
  if (place !== ANYWHERE) return getLessonPlace({ lessonPlace, newLessonPlace: place });
  return lessonPlace === ANYWHERE ? NOT_SET : ANYWHERE;
};

const REMOTE_TOO: readonly RadioOption<boolean>[] = [
  { value: true, label: 'Да' },
  { value: false, label: 'Нет' },
];

const REMOTE_OFFER = 'Будет больше предложений при выборе дистанционных занятий. Рассмотрите?';

type RemoteOfferProps = {
  lessonPlace: LessonPlace;
  onSetLessonPlace: (lessonPlace: LessonPlace) => void;
  /** It wasn't there when the question came. */
  isNew: boolean;
};

const RemoteOffer = ({ lessonPlace, onSetLessonPlace, isNew }: RemoteOfferProps) => {
  const isRemote = isRemoteLessonPlace(lessonPlace);
  // It comes in answer to a press on the button below, and would be out of sight on a small phone.
  const view = useShownView(isNew);
  return (
    <View ref={view} role="radiogroup" aria-label={REMOTE_OFFER} style={styles.offer}>
      <StepSubheading>{REMOTE_OFFER}</StepSubheading>
      <Radios
        options={REMOTE_TOO}
        value={isRemote}
        onPick={(value) => value !== isRemote && onSetLessonPlace(press(lessonPlace, REMOTE))}
      />
    </View>
  );
};

export const LessonPlaceStep = () => {
  const { lessonPlace, counts, loading, error, showOffer, setLessonPlace, retry } = useSelector(({ createOrder }) => ({
    lessonPlace: createOrder.state.orderParams.lessonPlace,
    counts: createOrder.state.numberOfTeachersForLessonPlaces,
    loading: createOrder.state.loadingNumberOfTeachersForLessonPlaces,
    error: createOrder.state.errorLoadingNumberOfTeachersForLessonPlaces,
    showOffer: createOrder.state.showRemoteLessonPlaceOffer,
    setLessonPlace: createOrder.lessonPlaceControls.setLessonPlace,
    retry: createOrder.numberOfTeachersControls.retryLoadNumberOfTeachersForLessonPlaces,
  }));
  const [wasOffered] = useState(showOffer);
  // The first press may bring new counts, but must not take away what is being pressed.
  const [isAnswering, setIsAnswering] = useState(false);
  return (
    <StepScreen
      step={Step.LessonPlace}
      heading="Где будете заниматься?"
      loading={loading && !isAnswering}
      failure={!!error && { message: COUNT_FAILURE, onRetry: retry }}
    >
      {PLACES.map(({ place, label, countName }) => (
        <CountedOption
          key={place}
          type="checkbox"
          label={label}
          count={getCount(counts, countName)}
          checked={hasLessonPlace(place)(lessonPlace)}
          onPress={() => {
            setIsAnswering(true);
            setLessonPlace(press(lessonPlace, place));
          }}
        />
      ))}
      {showOffer && <RemoteOffer lessonPlace={lessonPlace} onSetLessonPlace={setLessonPlace} isNew={!wasOffered} />}
    </StepScreen>
  );
};

const styles = StyleSheet.create({ offer: { marginTop: 20 } });

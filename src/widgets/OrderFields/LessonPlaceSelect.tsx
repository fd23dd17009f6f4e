import { LessonPlace } from '../../enums';
import { getLessonPlace, hasLessonPlace } from '../../orderParams';
import { LESSON_PLACE_MAP } from '../../orderParams/constants';
import { OptionButtons } from './OptionButtons';
import type { FieldProps } from './singleChoice';

const { AT_PUPIL, REMOTE, AT_TEACHER, AT_PUPIL_AT_TEACHER_REMOTE: ANYWHERE } = LessonPlace;

const PLACES = [AT_PUPIL, REMOTE, AT_TEACHER, ANYWHERE] as const;
const OPTIONS = PLACES.map((value) => ({ value, label: LESSON_PLACE_MAP[value] }));

/** Where the lessons may take place: each press turns one of the places on or off, the last button turns all on. */
export const LessonPlaceSelect = ({ lessonPlace: current, onSetLessonPlace }: FieldProps<'lessonPlace'>) => (
  <OptionButtons
    layout="spread"
    options={OPTIONS}
    chosen={PLACES.filter((place) => hasLessonPlace(place)(current))}
    onPress={(place) =>
      onSetLessonPlace({
        lessonPlace: place === ANYWHERE ? ANYWHERE : getLessonPlace({ lessonPlace: current, newLessonPlace: place }),
      })
    }
  />
);

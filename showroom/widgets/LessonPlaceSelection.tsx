/*
 * Shows the choice of lesson places, kept between presses. Without a type the exhibit allows a
 * combined value such as AT_PUPIL_AT_TEACHER, while "radio" is used for a single place.
 */
import { LessonPlace } from '../../src/enums';
import { LessonPlaceSelection } from '../../src/widgets';
import { Kept, type States } from '../exhibit';

const places = (from: LessonPlace, type?: 'radio') => (
  <Kept from={from}>
    {(lessonPlace, change) => <LessonPlaceSelection lessonPlace={lessonPlace} type={type} onSelect={change} />}
  </Kept>
);

export const states: States = {
  'nothing chosen': places(LessonPlace.NOT_SET),
  'any number of places': places(LessonPlace.AT_PUPIL_AT_TEACHER),
  'one place': places(LessonPlace.REMOTE, 'radio'),
};

/*
 * Draws the short card of three sample teachers, each with a button for choosing.
 */
import { Button } from '../../src/ui';
import { TeacherCardShort } from '../../src/widgets';
import { nothing, type States } from '../exhibit';
import { teacherNumber } from '../samples';

const card = (id: number) => {
  const teacher = teacherNumber(id);
  // A teacher without subjects leaves this undefined, and both props below become undefined too.
  // The first division is skipped: of three, the ids of the last two are passed.
  const [subject] = teacher.teachingSubjects;
  return (
    <TeacherCardShort
      teacher={teacher}
      subjectId={subject?.subject.id}
      subjectDivisionIds={subject?.divisions.slice(1).map((division) => division.id)}
      actionsButtons={<Button>Выбрать</Button>}
      videoIdPrefix="showroom"
      onPressShowFullCard={nothing}
    />
  );
};

export const size = { width: 900 };

export const states: States = { 'with a video': card(2), 'with a photo': card(101), 'a beginner': card(6) };

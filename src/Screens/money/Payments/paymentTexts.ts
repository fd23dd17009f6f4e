import type { DealOperation, Lesson } from '../../../api';
import { dayjs } from '../../../app/dates';
import { readDay } from '../../../app/utils';
import { getPupilName } from '../../../features/lessonCourses/teacherLessonCourses';
import { getNumEnding } from '../../../orderParams';

const getLessonText = ({ date, price }: Lesson) => `занятие ${readDay(date).format('[в] dd. DD.MM.YY')}, ${price}₽`;

/** What the card of a payment says. Its lessons can have been deleted since. */
export const getPaymentTexts = ({ date, outcomeAmount, lessons }: DealOperation, isExpanded: boolean) => ({
  pupil: lessons[0] ? getPupilName(lessons[0].course) : 'Оплата занятий',
  amount: `+${outcomeAmount}₽`,
  date: `поступление ${dayjs(date).format('D MMMM в HH:mm')}`,
  lessons:
    lessons.length > 1 && !isExpanded
      ? `оплата ${lessons.length} ${getNumEnding(lessons.length, ['занятия', 'занятий', 'занятий'])}`
      : lessons.map(getLessonText).join('\n') || 'занятия удалены',
});

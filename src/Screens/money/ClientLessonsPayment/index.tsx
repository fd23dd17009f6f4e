import { useEffect } from 'react';
import type { ClientLesson } from '../../../api';
import { Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectClientLessonsPayment } from '../../../features/money/clientLessonsPayment';
import { openUrl } from '../../../platform/openUrl';
import { Button, ignoreSecondPress } from '../../../ui';
import { PaymentPage, SelectedUnpaidLessons } from '../../../widgets/UnpaidLessons';

declare module '../../../app/navigation' {
  interface RouteParams {
    ClientLessonsPayment: { lesson: ClientLesson };
  }
}

/** The client pays for a lesson, and for others of its course, on the site. */
const ClientLessonsPayment = () => {
  const { navigate } = useNavigation();
  const { lesson } = useParams<Screens.ClientLessonsPayment>();
  const { lessons, amount, countString, paymentAddress, controls } = useSelector(selectClientLessonsPayment);
  const { resyncLessons } = useSelector(({ clientLessons }) => clientLessons.controls);
  useEffect(() => controls.initialize(lesson), [controls, lesson]);

  useEffect(() => () => void resyncLessons(), [resyncLessons]);

  const pay = () => {
    ignoreSecondPress();
    openUrl(paymentAddress);
  };

  const addLessons = () => {
    const { lessonCourseId } = lesson;
    if (lessonCourseId) navigate(Screens.ClientUnpaidLessons, { lessonCourseId: String(lessonCourseId) });
  };

  return (
    <PaymentPage>
      <SelectedUnpaidLessons
        lessons={lessons}
        amount={amount}
        countString={countString}
        onPressAddLessons={addLessons}
        onPressDeleteLesson={controls.toggleLessonInSelectedUnpaidLessonsMap}
      />
      <Button disabled={!lessons.length} onPress={pay} style={{ marginTop: 10 }}>
        Оплатить
      </Button>
    </PaymentPage>
  );
};

export default ClientLessonsPayment;

import { useEffect } from 'react';
import type { Lesson } from '../../../api';
import { Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectLessonsPayment } from '../../../features/money/lessonsPayment';
import { Button, Text } from '../../../ui';
import { ResultView } from '../../../widgets/ResultView';
import { PaymentPage, SelectedUnpaidLessons } from '../../../widgets/UnpaidLessons';
import { ShareLinkButton } from './ShareLinkButton';
import { SmsForm } from './SmsForm';

declare module '../../../app/navigation' {
  interface RouteParams {
    LessonsPayment: {
      /** The pupil's. */
      phoneNumber: string | number;
      /** What the link is for at first. */
      lessons: Lesson[];
      lessonCourseId: number;
    };
  }
}

const Link = () => {
  const { navigate } = useNavigation();
  const { lessons, amount, countString, controls } = useSelector(selectLessonsPayment);
  return (
    <>
      <Text appearance="secondary" lineHeight={22} style={{ marginBottom: 15 }}>
        Будет сформирована ссылка на оплату следующих занятий:
      </Text>
      <SelectedUnpaidLessons
        lessons={lessons}
        amount={amount}
        countString={countString}
        onPressAddLessons={() => navigate(Screens.UnpaidLessons)}
        onPressDeleteLesson={controls.toggleLesson}
      />
      <ShareLinkButton lessons={lessons} />
      <Button
        appearance="transparent"
        disabled={!lessons.length}
        onPress={controls.toggleSendViaSms}
        style={{ marginTop: 10 }}
      >
        <Text>Отправить ссылку в SMS</Text>
      </Button>
    </>
  );
};

/** A link by which a pupil pays for lessons. */
const LessonsPayment = () => {
  const { goBack } = useNavigation();
  const { phoneNumber, lessons, lessonCourseId } = useParams<Screens.LessonsPayment>();
  const { phoneNumber: smsNumber, sendViaSms, createPaymentLinkSuccess, controls } = useSelector(selectLessonsPayment);
  useEffect(
    () => controls.initialize(String(phoneNumber), lessons, Number(lessonCourseId)),
    [phoneNumber, lessons, lessonCourseId, controls],
  );

  if (createPaymentLinkSuccess) {
    return (
      <PaymentPage>
        <ResultView
          type="success"
          title="Отлично!"
          message={`Ссылка отправлена в СМС на номер ${smsNumber}`}
          buttonTitle="Закрыть"
          onButtonPress={goBack}
        />
      </PaymentPage>
    );
  }
  return <PaymentPage>{sendViaSms ? <SmsForm /> : <Link />}</PaymentPage>;
};

export default LessonsPayment;

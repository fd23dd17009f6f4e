import { useEffect } from 'react';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { type ComplaintSubject, selectComplaint } from '../../../features/clientLessons/complaint';
import { Button, Input } from '../../../ui';
import { FormPage } from '../../../widgets/FormPage';
import { ResultView } from '../../../widgets/ResultView';

declare module '../../../app/navigation' {
  interface RouteParams {
    Complaint: ComplaintSubject;
  }
}

const ComplaintForm = () => {
  const { request, comments, invalidMessage, controls } = useSelector(selectComplaint);
  return (
    <>
      <Input
        aria-label="Причина жалобы"
        placeholder="Укажите причину (обязательно)"
        autoCapitalize="sentences"
        multiline
        autoGrow
        inputStyle={{ height: 120 }}
        value={comments}
        onChangeText={controls.setComments}
        invalidMessage={invalidMessage}
      />
      <Button loading={request} onPress={controls.createComplaint}>
        Отправить
      </Button>
    </>
  );
};

/** What somebody has against a client's review, or against the teacher's answer to it. */
const Complaint = () => {
  const { goBack } = useNavigation();
  const { objectType, objectId, commentsHeader } = useParams<Screens.Complaint>();
  const { successfullyRequested, controls } = useSelector(selectComplaint);

  useEffect(() => {
    controls.initialize({ objectType: Number(objectType), objectId: Number(objectId), commentsHeader });
  }, [objectType, objectId, commentsHeader, controls]);
  useEffect(() => controls.reset, [controls]);

  return (
    <FormPage width={450}>
      {successfullyRequested ? (
        <ResultView
          type="success"
          title="Спасибо"
          message="Ваша жалоба принята. Мы рассмотрим ее и примем меры."
          buttonTitle="Назад"
          onButtonPress={goBack}
        />
      ) : (
        <ComplaintForm />
      )}
    </FormPage>
  );
};

export default Complaint;

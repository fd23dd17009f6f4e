import { VerifyingDocumentType } from '../../../api';
import { useSelector } from '../../../app/store';
import { selectVerification } from '../../../features/teacherProfile/verification';
import { DocumentButton } from './DocumentButton';
import { ImportantNotice } from './ImportantNotice';
import { Explanation, VerificationPage } from './VerificationPage';

const PersonVerification = () => {
  const { personVerificationState } = useSelector(selectVerification);
  return (
    <VerificationPage>
      <Explanation
        title="Верификация личности"
        paragraphs={[
          'Благодаря верификации личности мы можем гарантировать ученикам, что анкета действительно принадлежит вам.',
          'Для верификации необходимо сделать селфи с паспортом.',
        ]}
      />
      <DocumentButton status={personVerificationState} verifies={{ type: VerifyingDocumentType.Person }} />
      <ImportantNotice
        points={[
          'Фотография должна быть светлой и четкой',
          'Ваше лицо и фото в паспорте должны быть хорошо видны',
          'ФИО и дата рождения должны читаться',
          'Вы можете закрыть серию и номер паспорта при съемке',
        ]}
      />
    </VerificationPage>
  );
};

export default PersonVerification;

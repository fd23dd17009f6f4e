import { StyleSheet, View } from 'react-native';
import { VerifyingDocumentType } from '../../../api';
import { useSelector } from '../../../app/store';
import { DocumentVerificationStatus } from '../../../enums';
import { selectVerification } from '../../../features/teacherProfile/verification';
import { NoticeInfo, Text } from '../../../ui';
import { DocumentButton } from './DocumentButton';
import { ImportantNotice, scanRequirements } from './ImportantNotice';
import { Explanation, VerificationPage } from './VerificationPage';

const documents = [
  { status: 'Преподаватель вуза', document: 'справка с места работы или копия трудовой книжки' },
  { status: 'Школьный преподаватель', document: 'справка с места работы или копия трудовой книжки' },
  {
    status: 'Носитель языка',
    document: 'паспорт соответствующего государства (должен быть виден город рождения)',
  },
];

const Content = () => {
  const { personVerificationState, statusVerificationState, noStatusVerificationNeeded } =
    useSelector(selectVerification);
  if (noStatusVerificationNeeded) return <NoticeInfo>Верификация вашего статуса не требуется</NoticeInfo>;
  if (personVerificationState === DocumentVerificationStatus.NotSet)
    return <NoticeInfo>Верификация статуса доступна только после верификации личности</NoticeInfo>;
  return (
    <>
      <Explanation
        title="Верификация статуса"
        paragraphs={[
          'Если вы являетесь школьным преподавателем, преподавателем вуза или носителем какого-либо иностранного языка, то вы можете подтвердить свой статус.',
          'Для подтверждения статуса нужно подготовить скан-копию или качественную фотографию документа, подтверждающего ваш статус, и предоставить ее нам.',
        ]}
      />
      <View style={styles.documents}>
        <Text role="heading" headingLevel={3} fontStyle="medium" fontSize={20}>
          Документы, подтверждающие статус
        </Text>
        {documents.map(({ status, document }) => (
          <Text key={status} appearance="secondary" lineHeight={25}>
            <Text fontStyle="medium">{status}</Text> - {document}
          </Text>
        ))}
      </View>
      <DocumentButton status={statusVerificationState} verifies={{ type: VerifyingDocumentType.Status }} />
      <ImportantNotice points={scanRequirements} />
    </>
  );
};

const StatusVerification = () => (
  <VerificationPage>
    <Content />
  </VerificationPage>
);

export default StatusVerification;

const styles = StyleSheet.create({ documents: { gap: 10 } });

import { StyleSheet, View } from 'react-native';
import { VerifyingDocumentType } from '../../../api';
import { useSelector } from '../../../app/store';
import { Palette, uiProperties } from '../../../app/theme';
import { useClock } from '../../../app/useClock';
import { DocumentVerificationStatus } from '../../../enums';
import { selectVerification } from '../../../features/teacherProfile/verification';
import type { VerificationState } from '../../../features/teacherProfile/verification/state';
import { NoticeInfo, Text } from '../../../ui';
import { DocumentButton } from './DocumentButton';
import { ImportantNotice, scanRequirements } from './ImportantNotice';
import { Explanation, VerificationPage } from './VerificationPage';

/** Only a finished education has a diploma. */
const Education = ({ id, institution, graduationYear, verificationState }: VerificationState['educations'][number]) => {
  const name = [institution?.name, `${graduationYear} год`].filter(Boolean).join(' - ');
  const isFinished = useClock((now) => now.year() >= Number(graduationYear));
  return (
    <View style={styles.education}>
      <Text fontStyle="medium" lineHeight={22}>
        {name}
      </Text>
      {isFinished && verificationState === DocumentVerificationStatus.Declined && (
        <Text color={Palette.Danger()}>отклонено</Text>
      )}
      {isFinished ? (
        <DocumentButton
          status={verificationState}
          verifies={{ type: VerifyingDocumentType.Education, educationId: id }}
          aria-label={name}
        />
      ) : (
        <Text appearance="secondary">нельзя верифицировать, образование не окончено</Text>
      )}
    </View>
  );
};

const Content = () => {
  const { personVerificationState, educations } = useSelector(selectVerification);
  if (personVerificationState === DocumentVerificationStatus.NotSet)
    return <NoticeInfo>Верификация образования доступна только после верификации личности</NoticeInfo>;
  return (
    <>
      <Explanation
        title="Верификация образования"
        paragraphs={[
          'Для повышения доверия к анкете вы можете верифицировать ваше образование. Ученики будут уверены в имеющихся у вас знаниях и навыках.',
          'Для верификации образования нужно подготовить скан-копию или качественную фотографию подтверждающего документа и предоставить ее нам.',
          'Принимаются документы, полученные по окончании обучения (диплом, свидетельство, сертификат и т.д.). Неоконченное образование верифицировать нельзя.',
        ]}
      />
      <ImportantNotice points={scanRequirements} />
      <View style={styles.educations}>
        <Text role="heading" headingLevel={3} fontStyle="medium" fontSize={20}>
          Ваше образование
        </Text>
        {educations.length === 0 && <Text appearance="secondary">В анкете пока нет образования</Text>}
        {educations.map((education) => (
          <Education key={education.id} {...education} />
        ))}
      </View>
    </>
  );
};

const EducationVerification = () => (
  <VerificationPage>
    <Content />
  </VerificationPage>
);

export default EducationVerification;

const styles = StyleSheet.create({
  educations: { gap: 15 },
  education: {
    gap: 12,
    padding: 20,
    borderWidth: 1,
    borderColor: Palette.Gray240(),
    borderRadius: uiProperties.roundness.card,
  },
});

import { StyleSheet, View } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { DocumentVerificationStatus } from '../../../enums';
import { selectVerification } from '../../../features/teacherProfile/verification';
import { getEducationsStatus } from './documentStates';
import { VerificationItem } from './VerificationItem';
import { Explanation, VerificationPage } from './VerificationPage';

/** What there is to verify, and how far each is. The rest waits for the teacher's identity. */
const VerificationSelect = () => {
  const { personVerificationState, statusVerificationState, noStatusVerificationNeeded, educations } =
    useSelector(selectVerification);
  const { navigate } = useNavigation();
  const waiting = personVerificationState !== DocumentVerificationStatus.Approved && {
    disabled: true,
    subtitle: 'доступно после верификации личности',
  };
  return (
    <VerificationPage>
      <Explanation
        title="Что такое верификация?"
        paragraphs={[
          'Ученики хотят быть уверены в достоверности данных вашей анкеты. Верифицированные репетиторы получают больше учеников.',
          'Проверка займет около 2 рабочих дней. Если данные в документах не совпадают с указанными в анкете, мы обновим информацию в вашей анкете.',
        ]}
      />
      <View style={styles.items}>
        <VerificationItem
          title="Верификация личности"
          status={personVerificationState}
          onPress={() => navigate(Screens.PersonVerification)}
        />
        {!noStatusVerificationNeeded && (
          <VerificationItem
            title="Верификация статуса"
            status={statusVerificationState}
            onPress={() => navigate(Screens.StatusVerification)}
            {...waiting}
          />
        )}
        <VerificationItem
          title="Верификация образования"
          status={getEducationsStatus(educations)}
          onPress={() => navigate(Screens.EducationVerification)}
          {...waiting}
        />
      </View>
    </VerificationPage>
  );
};

export default VerificationSelect;

const styles = StyleSheet.create({ items: { gap: 15 } });

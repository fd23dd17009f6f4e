import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { type ComplaintSubject, selectComplaint } from '../../../features/clientLessons/complaint';
import { Button, Input, useMediaQuery } from '../../../ui';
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
        inputStyle={styles.text}
        value={comments}
        onChangeText={controls.setComments}
        invalidMessage={invalidMessage}
      />
      <Button loading={request} onPress={controls.createComplaint} style={styles.send}>
        Отправить
      </Button>
    </>
  );
};

/** What somebody has against a client's review, or against the teacher's answer to it. */
const Complaint = () => {
  const { goBack } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  const { objectType, objectId, commentsHeader } = useParams<Screens.Complaint>();
  const { successfullyRequested, controls } = useSelector(selectComplaint);

  useEffect(() => {
    controls.initialize({ objectType: Number(objectType), objectId: Number(objectId), commentsHeader });
  }, [objectType, objectId, commentsHeader, controls]);
  useEffect(() => controls.reset, [controls]);

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={[styles.page, desktop && styles.dialog]}
    >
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
    </ScrollView>
  );
};

export default Complaint;

const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: 25 },
  dialog: { padding: 30, width: 450 },
  text: { height: 120 },
  send: { marginTop: 25 },
});

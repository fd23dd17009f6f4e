import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { ClientReviewData } from '../../../api';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { selectReviewResponse } from '../../../features/teacherProfile/myInfo';
import { Button, Input, Text, useMediaQuery } from '../../../ui';
import { ResultView } from '../../../widgets/ResultView';
import { ClientReview } from '../../../widgets/TeacherInfo';

declare module '../../../app/navigation' {
  interface RouteParams {
    ReviewResponse: { review: ClientReviewData };
  }
}

const ReviewResponseForm = ({ review }: { review: ClientReviewData }) => {
  const { text, invalidMessage, request, controls } = useSelector(selectReviewResponse);
  return (
    <>
      <ClientReview review={review} />
      <Input
        aria-label="Ваш ответ"
        placeholder="ваш ответ"
        autoCapitalize="sentences"
        multiline
        inputStyle={styles.text}
        value={text}
        onChangeText={controls.setReviewResponse}
        invalidMessage={invalidMessage}
      />
      <Button loading={request} onPress={controls.saveReviewResponse}>
        <Text>Отправить ответ</Text>
      </Button>
    </>
  );
};

/** The teacher answers a client's review of him, or changes his answer. */
const ReviewResponse = () => {
  const { goBack } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  // Nothing but a press in the list of reviews gives one.
  const { review } = useParams<Screens.ReviewResponse>() as { review?: ClientReviewData };
  const { successfulRequest, controls } = useSelector(selectReviewResponse);
  const reviewId = review?.id;
  const response = review?.response;
  useEffect(() => {
    if (reviewId !== undefined) return controls.initializeReviewResponse({ reviewId, text: response });
  }, [reviewId, response, controls]);

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={[styles.page, desktop && styles.dialog]}
    >
      {!review && (
        <ResultView
          type="error"
          title="Упс!"
          message="Отзыв не выбран. Откройте его снова в своей анкете."
          buttonTitle="Назад"
          onButtonPress={goBack}
        />
      )}
      {review && successfulRequest && (
        <ResultView
          type="success"
          title="Отлично!"
          message="Ваш ответ отправлен"
          buttonTitle="Назад"
          onButtonPress={goBack}
        />
      )}
      {review && !successfulRequest && <ReviewResponseForm review={review} />}
    </ScrollView>
  );
};

export default ReviewResponse;

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 25, padding: 25 },
  dialog: { padding: 30, width: 650 },
  text: { height: 150 },
});

import { useEffect } from 'react';
import type { ClientReviewData } from '../../../api';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectReviewResponse } from '../../../features/teacherProfile/myInfo';
import { Button, Input, Text } from '../../../ui';
import { FormPage } from '../../../widgets/FormPage';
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
        autoGrow
        inputStyle={{ height: 150 }}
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
  // Only a press in the list of reviews tells which one is answered.
  const { review } = useParams<Screens.ReviewResponse>() as { review?: ClientReviewData };
  const { successfulRequest, controls } = useSelector(selectReviewResponse);
  const reviewId = review?.id;
  const response = review?.response;
  useEffect(() => {
    if (reviewId !== undefined) return controls.initializeReviewResponse({ reviewId, text: response });
  }, [reviewId, response, controls]);

  return (
    <FormPage width={650}>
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
    </FormPage>
  );
};

export default ReviewResponse;

/*
 * Lists reviews with the teacher's answers, a few at first and more on request. ClientReviews
 * holds the number shown and passes each review to a ReviewBlock, which draws the review and its
 * answer and opens the screens for complaining or answering. The isMyInfo flag runs through all
 * levels and separates what the teacher sees from what others see.
 */
import { mdiArrowRightBottom, mdiPencilOutline, mdiReplyOutline } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ClientReviewData, ComplaintObjectType } from '../../api';
import { Screens, useNavigation } from '../../app/navigation';
import { Palette } from '../../app/theme';
import { Icon, LightButtonWithIcon, Text } from '../../ui';
import { ClientReview } from './ClientReview';
import { ComplaintFlag } from './ComplaintFlag';
import { ShowMoreBadge } from './ShowMoreBadge';
import { TeacherInfoSection, TeacherInfoSectionHeader } from './TeacherInfoSection';

/**
 * With 12 reviews the list shows 3, then 8, then all 12: the count reaches 13, slice stops at the
 * end, and the badge is disabled.
 */
const SHOWN_AT_FIRST = 3;
const SHOWN_MORE = 5;

type ReviewBlockProps = { review: ClientReviewData; isMyInfo: boolean };

/** A review with the teacher's answer. */
const ReviewBlock = ({ review, isMyInfo }: ReviewBlockProps) => {
  const { navigate } = useNavigation();
  // A complaint about the answer carries the same id and type as one about the review; only
  // commentsHeader tells them apart. Without a header the key is left out of the parameters
  // altogether.
  const complain = (commentsHeader?: string) =>
    navigate(Screens.Complaint, {
      objectId: review.id,
      objectType: ComplaintObjectType.Review,
      ...(commentsHeader && { commentsHeader }),
    });
  // The review can be reported in either view, the answer only when the reader isn't its teacher.
  // The last button needs both isMyInfo and canEditResponse; its text and icon depend on whether
  // there is an answer to change or a first one to write.
  return (
    <View style={styles.block}>
      <ClientReview review={review} isMyInfo={isMyInfo} onPressComplaint={() => complain()} />
      {!!review.response && (
        <View style={styles.response}>
          <Icon path={mdiArrowRightBottom} color={Palette.Primary()} style={styles.arrow} />
          <View style={styles.responseColumn}>
            <View style={styles.responseTop}>
              <Text fontStyle="medium" fontSize={15}>
                Ответ репетитора
              </Text>
              {!isMyInfo && (
                <ComplaintFlag
                  label="Пожаловаться на ответ репетитора"
                  onPress={() => complain('Жалоба на ответ на отзыв.')}
                />
              )}
            </View>
            <Text appearance="secondary" fontSize={15} lineHeight={25}>
              {review.response}
            </Text>
          </View>
        </View>
      )}
      {isMyInfo && review.canEditResponse && (
        <LightButtonWithIcon
          text={review.response ? 'Изменить ответ' : 'Ответить на отзыв'}
          icon={review.response ? mdiPencilOutline : mdiReplyOutline}
          onPress={() => navigate(Screens.ReviewResponse, { review })}
        />
      )}
    </View>
  );
};

type ClientReviewsProps = {
  /** The newest last. */
  clientReviews: ClientReviewData[];
  isMyInfo?: boolean;
};

/** What clients think of the teacher, the newest first. */
export const ClientReviews = ({ clientReviews, isMyInfo = false }: ClientReviewsProps) => {
  const [count, setCount] = useState(SHOWN_AT_FIRST);
  // Stands after useState, because the list may become empty or filled between renders and the
  // hook must run each time.
  if (clientReviews.length === 0) return null;
  // The list is copied first, since reverse works in place: it would otherwise turn round the
  // caller's own array, and again with each render. Reversing before the cut makes the first ones
  // shown the newest.
  return (
    <TeacherInfoSection>
      <TeacherInfoSectionHeader>Отзывы</TeacherInfoSectionHeader>
      {[...clientReviews]
        .reverse()
        .slice(0, count)
        .map((review) => (
          <ReviewBlock key={review.id} review={review} isMyInfo={isMyInfo} />
        ))}
      <ShowMoreBadge
        text="Показать еще"
        disabled={count >= clientReviews.length}
        onPress={() => setCount(count + SHOWN_MORE)}
      />
    </TeacherInfoSection>
  );
};

const styles = StyleSheet.create({
  block: { marginBottom: 30 },
  response: { flexDirection: 'row', marginTop: 20 },
  arrow: { marginTop: -8, marginRight: 5 },
  responseColumn: { flex: 1 },
  responseTop: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start', marginBottom: 8 },
});

/*
 * Shows a single review: client, date, grade, an optional badge for few lessons, and the text. It
 * stores nothing and decides little: isMyInfo adds the order number, which leads to the order's
 * screen, and the complaint flag appears only when a handler is given. What a complaint contains
 * is left to the caller.
 */
import { mdiInformationOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { ClientReviewData } from '../../api';
import { Screens, useNavigation } from '../../app/navigation';
import { toLongDate } from '../../app/utils';
import { BadgeWithIcon, Text } from '../../ui';
import { StarRating } from '../Rating';
import { ComplaintFlag } from './ComplaintFlag';

type ClientReviewProps = {
  review: ClientReviewData;
  /** The teacher reads his own: he sees which order it came from. */
  isMyInfo?: boolean;
  /**
   * Without it no flag is drawn.
   */
  onPressComplaint?: () => void;
};

/** What a client thinks of the teacher. */
export const ClientReview = ({ review, isMyInfo = false, onPressComplaint }: ClientReviewProps) => {
  const { navigate } = useNavigation();
  // The order number is a Text within the Text of the name, so both flow and wrap as one line of
  // writing, while only the number responds to a press.
  return (
    <View>
      <View style={styles.top}>
        <View style={styles.author}>
          <Text style={styles.line}>
            <Text fontStyle="medium">{review.clientName}</Text>
            {isMyInfo && (
              <Text
                appearance="secondary"
                fontSize={15}
                onPress={() => navigate(Screens.MyOrder, { id: review.orderId })}
              >
                {` (заявка ${review.orderId})`}
              </Text>
            )}
          </Text>
          <Text appearance="secondary" fontSize={14} style={styles.line}>
            {toLongDate(review.date)}
          </Text>
          <StarRating rating={review.grade} />
          {review.fewLessons && (
            <BadgeWithIcon icon={mdiInformationOutline} text="проведено мало занятий" style={styles.fewLessons} />
          )}
        </View>
        {onPressComplaint && <ComplaintFlag label="Пожаловаться на отзыв" onPress={onPressComplaint} />}
      </View>
      <Text appearance="secondary" lineHeight={25}>
        {review.review}
      </Text>
    </View>
  );
};

/**
 * The author's column may shrink, so a long name wraps instead of pushing the flag out of the row.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start', marginBottom: 15 },
  author: { flexShrink: 1, alignItems: 'flex-start' },
  line: { marginBottom: 5 },
  fewLessons: { marginTop: 15 },
});

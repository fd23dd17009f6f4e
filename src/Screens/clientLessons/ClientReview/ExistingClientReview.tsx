import { mdiCheckCircleOutline, mdiClockCheckOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { ClientReviewData } from '../../../api';
import { mediaQueries, Palette } from '../../../app/theme';
import { toLongDate } from '../../../app/utils';
import { BadgeWithIcon, Button, Text, useMediaQuery } from '../../../ui';
import { Stars } from '../../../widgets/Rating';
import { getGradeText } from './getGradeText';
import { Heading, Paragraph } from './texts';

type ExistingClientReviewProps = { clientReview: ClientReviewData; onPressCreateNewReview: () => void };

const Day = ({ date }: { date: string }) => (
  <Text appearance="secondary" fontSize={15}>
    {toLongDate(date)}
  </Text>
);

/** What the client has written before, and the teacher's answer. */
export const ExistingClientReview = ({ clientReview, onPressCreateNewReview }: ExistingClientReviewProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { date, isConfirmed, grade, review, response, responseDate } = clientReview;
  return (
    <>
      <View style={styles.top}>
        <View style={styles.left}>
          <Heading style={styles.close}>Ваш отзыв</Heading>
          <Day date={date} />
          <BadgeWithIcon
            icon={isConfirmed ? mdiCheckCircleOutline : mdiClockCheckOutline}
            text={isConfirmed ? 'Опубликован' : 'На проверке'}
            style={styles.badge}
          />
        </View>
        <View style={styles.grade}>
          <Stars rating={grade} starSize={18} />
          <View style={styles.number}>
            <Text fontStyle="bold" fontSize={15}>
              {getGradeText(grade)}
            </Text>
          </View>
        </View>
      </View>
      <Paragraph>{review}</Paragraph>
      {!!response && (
        <View style={styles.response}>
          <Heading style={styles.close}>Ответ репетитора</Heading>
          <Day date={responseDate} />
          <Paragraph style={styles.answer}>{response}</Paragraph>
        </View>
      )}
      <Button onPress={onPressCreateNewReview} style={[styles.button, desktop && styles.narrow]}>
        Оставить новый отзыв
      </Button>
    </>
  );
};

const styles = StyleSheet.create({
  top: { flexDirection: 'row', gap: 15, justifyContent: 'space-between', marginBottom: 15 },
  left: { flexShrink: 1, gap: 5 },
  close: { marginBottom: 0 },
  badge: { marginTop: 5 },
  grade: { alignItems: 'center', flexDirection: 'row', gap: 7, height: 22 },
  number: { backgroundColor: Palette.Gray240(), borderRadius: 5, paddingHorizontal: 6, paddingVertical: 3 },
  response: { gap: 5, marginTop: 10 },
  answer: { marginTop: 5 },
  button: { alignSelf: 'center', marginTop: 25, width: '100%' },
  narrow: { width: '35%' },
});

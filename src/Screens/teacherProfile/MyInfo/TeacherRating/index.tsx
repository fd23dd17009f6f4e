import { mdiChevronDown, mdiChevronUp } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeacherRatingData } from '../../../../api';
import { BadgeWithIcon, Card, Touchable } from '../../../../ui';
import { RatingFull } from './RatingFull';
import { RatingShort } from './RatingShort';

/** What the service thinks of the teacher; how it comes to that is shown on request. */
export const TeacherRating = ({ rating }: { rating: TeacherRatingData }) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Card style={styles.card}>
      <View style={styles.short}>
        <RatingShort rating={rating} />
      </View>
      {isOpen && (
        <View style={styles.full}>
          <RatingFull rating={rating} />
        </View>
      )}
      <Touchable aria-expanded={isOpen} hitSlop={10} onPress={() => setIsOpen(!isOpen)} style={styles.toggle}>
        <BadgeWithIcon icon={isOpen ? mdiChevronUp : mdiChevronDown} text={isOpen ? 'Скрыть' : 'Подробно'} />
      </Touchable>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { padding: 0 },
  short: { margin: 30, marginBottom: 0 },
  full: { marginTop: 20 },
  toggle: { alignSelf: 'center', marginVertical: 20, borderRadius: 15 },
});

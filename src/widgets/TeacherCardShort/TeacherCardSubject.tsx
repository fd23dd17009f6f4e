/*
 * Draws one subject of a teacher: its name, a tile for each place with a price, chips for
 * divisions and additions, and details for the whole profile. Chips whose ids are in the order's
 * lists are highlighted. Each section tests its own data first, so an empty one leaves no box or
 * margin behind.
 */
import { StyleSheet, View } from 'react-native';
import type { TeachingSubject } from '../../api';
import { mediaQueries, Palette } from '../../app/theme';
import { Text, useMediaQuery } from '../../ui';
import { PriceRow } from './PriceRow';

type TeacherCardSubjectProps = {
  teachingSubject: TeachingSubject;
  /** Minutes that the prices are for. */
  lessonDuration: number;
  /** Without what only a whole profile tells. */
  short?: boolean;
  /** Of the order, highlighted. */
  subjectDivisionIds?: readonly number[];
  subjectAdditionIds?: readonly number[];
};

/**
 * One shared empty list serves both defaults, so no new array is made at each drawing.
 */
const none: readonly number[] = [];

/**
 * The highlighted style comes second in the array because later styles win, and its background has
 * to replace the pale one. The text turns white along with it.
 */
const Chip = ({ name, highlighted }: { name: string; highlighted: boolean }) => (
  <View style={[styles.chip, highlighted && styles.highlighted]}>
    <Text fontSize={14} color={highlighted ? Palette.White() : undefined}>
      {name.trim()}
    </Text>
  </View>
);

const Detail = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.detail}>
    <Text fontStyle="medium">{title}</Text>
    <Text appearance="secondary" lineHeight={22}>
      {text}
    </Text>
  </View>
);

/** One subject of a teacher: prices, what of it he teaches, and whom. */
export const TeacherCardSubject = ({
  teachingSubject,
  lessonDuration,
  short = false,
  subjectDivisionIds = none,
  subjectAdditionIds = none,
}: TeacherCardSubjectProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { subject, divisions, additions, categories, knowledgeLevels, comments, pureComments } = teachingSubject;
  // The order here is the order on screen. A price that is null, undefined or 0 drops its tile:
  // 1500, null and 1200 leave the first and the third. The titles differ from each other, so they
  // can serve as keys.
  const prices = [
    { title: 'у репетитора', price: teachingSubject.price },
    { title: 'у ученика', price: teachingSubject.priceExternal },
    { title: 'онлайн', price: teachingSubject.priceRemote },
  ].filter(({ price }) => price);
  // Divisions and additions are compared with separate lists, since their ids may coincide:
  // division 4 in subjectDivisionIds doesn't highlight addition 4. In the details, categories only
  // decides whether the ages appear, while the text is categoriesString; likewise a pureComments
  // of mere spaces hides comments.
  return (
    <View>
      <Text role="heading" headingLevel={3} fontSize={19} fontStyle="medium" style={styles.name}>
        {subject.name}
      </Text>
      {prices.length > 0 && (
        <View style={[styles.prices, desktop && styles.besideEachOther]}>
          {prices.map((price) => (
            <PriceRow key={price.title} {...price} lessonDuration={lessonDuration} />
          ))}
        </View>
      )}
      {divisions.length + additions.length > 0 && (
        <View style={styles.chips}>
          {divisions.map(({ id, name }) => (
            <Chip key={id} name={name} highlighted={subjectDivisionIds.includes(id)} />
          ))}
          {additions.map(({ id, name }) => (
            <Chip key={id} name={name} highlighted={subjectAdditionIds.includes(id)} />
          ))}
        </View>
      )}
      {!short && categories.length > 0 && <Detail title="Возраст учеников" text={teachingSubject.categoriesString} />}
      {!short && knowledgeLevels.length > 0 && (
        <Detail title="Уровень знаний учеников" text={knowledgeLevels.map(({ name }) => name).join(', ')} />
      )}
      {!short && !!pureComments?.trim() && (
        <Text appearance="secondary" lineHeight={25} style={styles.detail}>
          {comments}
        </Text>
      )}
    </View>
  );
};

/**
 * Prices are stacked unless besideEachOther turns them into a row. The maxWidth of a chip makes a
 * long name wrap inside it and not run past the edge.
 */
const styles = StyleSheet.create({
  name: { marginBottom: 10 },
  prices: { gap: 5 },
  besideEachOther: { flexDirection: 'row' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 5, marginTop: 15 },
  chip: {
    maxWidth: '100%',
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: Palette.PrimaryLight(0.15),
  },
  highlighted: { backgroundColor: Palette.Primary() },
  detail: { marginTop: 15, gap: 5 },
});

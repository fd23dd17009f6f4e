import { useState } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { Palette } from '../../app/theme';
import { cleanHtml, replaceBracketsInHTMLString } from '../../app/utils';
import { Gradient, RichText } from '../../ui';
import { ShowMoreBadge } from './ShowMoreBadge';
import { TeacherInfoSection, TeacherInfoSectionHeader } from './TeacherInfoSection';

type InformationProps = { information: string };

const look: TextStyle = { fontSize: 16, lineHeight: 25, color: Palette.SecondaryTextColor() };

/** Empty where the text has only blank lines. */
export const toInformationHtml = (information = '') =>
  cleanHtml(replaceBracketsInHTMLString({ htmlString: information, replaceWith: 'angle' })).trim();

/** A teacher's text about himself, as he has formatted it. */
export const InformationHTML = ({ information }: InformationProps) => (
  <RichText html={toInformationHtml(information)} style={look} />
);

const CLIPPED_HEIGHT = 250;
/** A text is folded only where more than this height would be hidden. */
const WORTH_CLIPPING = 100;

/** The text about himself; of a long one the beginning, until the rest is asked for. */
export const Information = ({ information }: Partial<InformationProps>) => {
  const [clip, setClip] = useState<'unmeasured' | 'clipped' | 'full'>('unmeasured');
  if (!information || !toInformationHtml(information)) return null;
  const isClipped = clip === 'clipped';
  const measure = (height: number) =>
    setClip((known) => {
      if (known !== 'unmeasured') return known;
      return height > CLIPPED_HEIGHT + WORTH_CLIPPING ? 'clipped' : 'full';
    });
  return (
    <TeacherInfoSection>
      <TeacherInfoSectionHeader>О репетиторе</TeacherInfoSectionHeader>
      <View
        onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height)}
        style={[clip === 'unmeasured' && styles.transparent, isClipped && styles.clipped]}
      >
        <InformationHTML information={information} />
        {isClipped && <Gradient pointerEvents="none" colors={fade} style={styles.fade} />}
      </View>
      {isClipped && <ShowMoreBadge text="Показать все" onPress={() => setClip('full')} />}
    </TeacherInfoSection>
  );
};

const fade = [Palette.White(0), Palette.White()];

const styles = StyleSheet.create({
  transparent: { opacity: 0 },
  clipped: { height: CLIPPED_HEIGHT, overflow: 'hidden' },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 90 },
});

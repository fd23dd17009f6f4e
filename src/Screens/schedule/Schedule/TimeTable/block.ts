import type { TextStyle, ViewStyle } from 'react-native';
import { dayjs } from '../../../../app/dates';
import { readDay } from '../../../../app/utils';

/**
 * What the blocks of lessons and affairs have in common. A busy month has hundreds of them: each is one box with one text,
 * and the text alone is clipped, since rounded clips are what a moving page pays for.
 */

export const block: ViewStyle = { flex: 1, borderRadius: 6 };

/** Lines of about the same length, with long words broken where they may be; browsers only. */
const lines = { textWrap: 'balance', hyphens: 'auto' } as TextStyle;

const inLines = { style: { ...lines, flex: 1, overflow: 'hidden' } } as const;

/** Browsers write it from top to bottom, where there is more room. */
const inOneLine = {
  numberOfLines: 1,
  style: { writingMode: 'vertical-rl', lineHeight: 14, marginHorizontal: -3, flex: 1 } as TextStyle,
};

/** How the text of a block is written. One among three of the same hour has no room for words. */
export const blockText = (isNarrow: boolean) => (isNarrow ? inOneLine : inLines);

const timeOf = (time: number) => dayjs.utc(time).format('H:mm');

/** "24 декабря, 10:00–11:00" */
export const periodOf = ({ date, timeFrom, timeTo }: { date: string; timeFrom: number; timeTo: number }) =>
  `${readDay(date).format('D MMMM')}, ${timeOf(timeFrom)}–${timeOf(timeTo)}`;

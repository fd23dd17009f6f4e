import type { TextStyle, ViewStyle } from 'react-native';
import { dayjs } from '../../../../app/dates';

/**
 * What the blocks of lessons and affairs have in common. A busy month has hundreds of them: each is one box with one text,
 * and the text alone is clipped, since rounded clips are what a moving page pays for.
 */

export const block: ViewStyle = { flex: 1, borderRadius: 6 };

/** Lines of about the same length, with long words broken where they may be; browsers only. */
const lines = { textWrap: 'balance', hyphens: 'auto' } as TextStyle;

export const blockText: TextStyle = { ...lines, flex: 1, overflow: 'hidden' };

const timeOf = (time: number) => dayjs.utc(time).format('H:mm');

export const periodOf = ({ timeFrom, timeTo }: { timeFrom: number; timeTo: number }) =>
  `${timeOf(timeFrom)}–${timeOf(timeTo)}`;

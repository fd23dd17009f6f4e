import type { TextStyle, ViewStyle } from 'react-native';
import { dayjs } from '../../../../app/dates';

/** What the blocks of lessons and affairs have in common. */

export const block: ViewStyle = { flex: 1, borderRadius: 6, overflow: 'hidden' };

/** Lines of about the same length; browsers only. */
export const balanced = { textWrap: 'balance' } as TextStyle;

const timeOf = (time: number) => dayjs.utc(time).format('H:mm');

export const periodOf = ({ timeFrom, timeTo }: { timeFrom: number; timeTo: number }) =>
  `${timeOf(timeFrom)}–${timeOf(timeTo)}`;

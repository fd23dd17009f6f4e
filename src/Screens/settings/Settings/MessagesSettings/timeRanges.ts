/*
 * Defines the two ranges that have no times to choose, and puts any range into words.
 */
import type { TimeRange } from '../../../../features/settings/settings';

/**
 * Only these exact ends mean "around the clock": 00:00:00 to 23:59:00 is described by its times,
 * as "Присылать с 00:00 до 23:59".
 */
const [DAY_START, DAY_END] = ['00:00:00', '23:59:59'];

export const notSending: TimeRange = { send: false, sendFrom: '', sendTo: '' };
export const aroundTheClock: TimeRange = { send: true, sendFrom: DAY_START, sendTo: DAY_END };

export const isAroundTheClock = ({ send, sendFrom, sendTo }: TimeRange) =>
  send && sendFrom === DAY_START && sendTo === DAY_END;

const toMinutes = (time: string) => time.slice(0, 5);

export const describeTimeRange = (range: TimeRange) => {
  if (!range.send) return 'Не присылать';
  if (isAroundTheClock(range)) return 'Круглосуточно';
  return `Присылать с ${toMinutes(range.sendFrom)} до ${toMinutes(range.sendTo)}`;
};

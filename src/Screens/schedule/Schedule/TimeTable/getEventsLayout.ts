import { HOUR, MINUTE } from '../../../../app/utils';
import type { ScheduleEvent } from '../../../../features/schedule/schedule';

/** What is shorter is drawn as long as this: a finger must be able to press it. */
const SHORTEST = 20 * MINUTE;

type Options = {
  /** The first and the last hour of the column. */
  startTime: number;
  endTime: number;
  cellHeight: number;
};

export type EventLayout = { top: number; height: number; left: `${number}%`; width: `${number}%` };

type Placed = { event: ScheduleEvent; from: number; to: number; lane: number };

const overlap = (one: Placed, other: Placed) => one.from < other.to && other.from < one.to;

/** Blocks that touch each other through others, as a day of back-to-back lessons doesn't. */
const toGroups = (blocks: readonly Placed[]) => {
  const groups: Placed[][] = [];
  let end = Number.NEGATIVE_INFINITY;
  for (const block of blocks) {
    if (block.from < end) groups.at(-1)?.push(block);
    else groups.push([block]);
    end = Math.max(end, block.to);
  }
  return groups;
};

/** Gives each block the first lane that is free, and room up to the next one that isn't. */
const placeGroup = (group: Placed[]) => {
  const lanes: number[] = [];
  for (const block of group) {
    const free = lanes.findIndex((end) => end <= block.from);
    block.lane = free < 0 ? lanes.length : free;
    lanes[block.lane] = block.to;
  }
  return group.map((block) => {
    const taken = group.filter((other) => other.lane > block.lane && overlap(block, other)).map(({ lane }) => lane);
    return { block, start: block.lane / lanes.length, end: Math.min(lanes.length, ...taken) / lanes.length };
  });
};

const percent = (part: number) => `${Number((part * 100).toFixed(3))}%` as const;

/** Where the blocks of a day stand in its column: overlapping ones side by side, so that none hides another. */
export const getEventsLayout = (
  events: readonly ScheduleEvent[],
  { startTime, endTime, cellHeight }: Options,
): { event: ScheduleEvent; layout: EventLayout }[] => {
  const first = startTime * HOUR;
  const last = (endTime + 1) * HOUR;
  const blocks = events
    .map((event): Placed => {
      const { timeFrom, timeTo } = event.eventObject;
      const from = Math.min(Math.max(timeFrom, first), last - SHORTEST);
      return { event, from, to: Math.min(Math.max(timeTo, from + SHORTEST), last), lane: 0 };
    })
    .sort((one, other) => one.from - other.from || other.to - one.to);
  const toPoints = (time: number) => (time / HOUR) * cellHeight;
  return toGroups(blocks)
    .flatMap(placeGroup)
    .map(({ block: { event, from, to }, start, end }) => ({
      event,
      layout: {
        top: toPoints(from - first),
        height: toPoints(to - from),
        left: percent(start),
        width: percent(end - start),
      },
    }));
};

/*
 * Checks where getEventsLayout puts overlapping, short and late affairs in the column of a whole
 * day. Each case maps a time to its expected place; place builds events from the keys and returns
 * an object of the same shape to compare.
 */
import { expect, it } from 'vitest';
import { TimeFrameType } from '../../../../api';
import { HOUR } from '../../../../app/utils';
import { getEventsLayout } from './getEventsLayout';

/**
 * Cells of 60 make a point a minute: 9-10 starts at 540 and is 60 high.
 */
const hours = { startTime: 0, endTime: 23, cellHeight: 60 };

/** Places affairs given as "from-to" in hours; tells each place as "top+height left+width". */
const place = (...times: string[]) => {
  const events = times.map((text, id) => {
    const [timeFrom = 0, timeTo = 0] = text.split('-').map((time) => Number(time) * HOUR);
    const eventObject = {
      id,
      date: '',
      timeFrom,
      timeTo,
      description: text,
      timeFrameType: TimeFrameType.OneTimeThing,
    };
    return { eventType: 'timeFrame', eventObject } as const;
  });
  // Found again by id, since the layout sorts its blocks. The texts are keys, so equal ones would
  // merge: the second 9-10 is written "9-10.0".
  return Object.fromEntries(
    getEventsLayout(events, hours).map(({ event, layout: { top, height, left, width } }) => [
      times[event.eventObject.id],
      `${top}+${height} ${left}+${width}`,
    ]),
  );
};

// In the last case 23.9-24 lasts 6 minutes: it is moved up to 1420 to be 20 high and still end at
// 1440.
it.each([
  ['one after another', { '9-10': '540+60 0%+100%', '10-11.5': '600+90 0%+100%' }],
  ['the same hour', { '9-10': '540+60 0%+50%', '9-10.0': '540+60 50%+50%' }],
  [
    'into the room that another leaves',
    {
      '9-12': '540+180 0%+33.333%',
      '9-10': '540+60 33.333%+33.333%',
      '9.5-10': '570+30 66.667%+33.333%',
      '11-12': '660+60 33.333%+66.667%',
    },
  ],
  ['too short to press', { '9-9': '540+20 0%+100%' }],
  ['ending before its start', { '9-8': '540+20 0%+100%' }],
  ['at the end of the day', { '23-24': '1380+60 0%+50%', '23.9-24': '1420+20 50%+50%' }],
])('places %s', (_why, places) => {
  expect(place(...Object.keys(places))).toEqual(places);
});

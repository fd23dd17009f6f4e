import type { Entry } from './entry';
import type { PlainVisit } from './plain';

/** The call that goes wrong, and the moment of the visit when it is first made: 0 is the opening. */
export type Target = { call: string; moment: number; isDeed: boolean };

/** Calls that the app makes by itself around every screen. One entry tries them for all. */
const FRAME = [
  'POST /api/regDevice',
  'POST /api/updateDevice',
  'GET /api/userInfo',
  'GET /api/initialSettings',
  'GET /api/messages/unread/count',
  'GET /api/teacher/profile/status',
];

/** Without a word, a teacher's video that can't be had gives way to his photo, and a picture to an empty place. */
const isPicture = (call: string) => /^GET \/sandbox\/(videos|files)\//.test(call);

/**
 * The calls that are the screen's own. `nowhere` is a page that doesn't exist: what is asked for there too belongs to
 * the cabinet that lies beneath; unless that is all, and the screen is what lies beneath.
 */
export const targetsOf = ({ moments }: PlainVisit, nowhere: PlainVisit, { withFrame }: Entry): Target[] => {
  const beneath = new Set(nowhere.moments.flatMap(({ calls }) => calls.map(({ name, query }) => name + query)));
  const [opening, ...steps] = moments.map(({ calls }) =>
    calls.filter(({ name }) => !isPicture(name) && (withFrame || !FRAME.includes(name))),
  );
  const own = opening?.filter(({ name, query }) => !beneath.has(name + query));
  const first = new Map<string, number>();
  [own?.length ? own : (opening ?? []), ...steps].forEach((calls, moment) => {
    const isLeaving = moment > 0 && moments[moment]?.sight.address !== moments[moment - 1]?.sight.address;
    // Where a step leads to another screen, what that one loads is tried by its own entry.
    for (const { name } of isLeaving ? calls.slice(0, 1) : calls) if (!first.has(name)) first.set(name, moment);
  });
  return [...first].map(([call, moment]) => {
    const { changesWorld, calls } = moments[moment] ?? {};
    // What is asked for after a deed only shows it.
    const isDeed = moment > 0 && !!changesWorld && (!call.startsWith('GET') || calls?.[0]?.name === call);
    return { call, moment, isDeed };
  });
};

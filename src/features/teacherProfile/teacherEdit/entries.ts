import type { EditableTeacher } from '../../../api';
import { deepEqual } from '../../../app/store';
import { keepChanges, type Related } from '../../../app/utils';
import { type Draft, getMinId, getUpdatedList } from './rules';

type Lists = Pick<EditableTeacher, 'teachingSubjects' | 'educations' | 'teachingPlaces' | 'certificates'>;
type ListName = keyof Lists;
type Entry<Name extends ListName> = Lists[Name][number];
type Kind<Item> = {
  /** By this a new entry is found again, which the server knows by another id. */
  sign: (entry: Item) => unknown;
  related?: Related<Item>;
};

const KINDS: { [Name in ListName]: Kind<Entry<Name>> } = {
  teachingSubjects: { sign: ({ subject }) => subject.id },
  educations: {
    sign: ({ institution, institutionName, graduationYear }) => [institution?.id ?? institutionName, graduationYear],
    related: [['institution', 'institutionName', 'institutionDivision', 'divisionName', 'localityName']],
  },
  teachingPlaces: {
    sign: ({ fullAddress: { city, street, number } }) => [city, street, number],
    related: [
      ['fullAddress', 'latitude', 'longitude', 'addressString', 'metro', 'stationsInRange'],
      ['isDeparting', 'awayConditions', 'awayConditionsTime'],
    ],
  },
  certificates: { sign: ({ name }) => name },
};

const NAMES = Object.keys(KINDS) as ListName[];

/**
 * The entries of the profile's lists, each changed by itself: those that were added or changed elsewhere stay. One that was
 * added here has an id of its own until it is read again.
 */
export const createEntries = () => {
  const serverIds = new Map<number, number>();
  let newestId = 0;
  let sent: { teacher: EditableTeacher; isStored: boolean } | undefined;

  const learnIn = <Name extends ListName>(name: Name, before: Lists[Name], now: Lists[Name], isStored: boolean) => {
    const { sign }: Kind<Entry<Name>> = KINDS[name];
    const known = new Set(before.map(({ id }) => id));
    const news: Entry<Name>[] = now.filter(({ id }) => !known.has(id));
    for (const entry of before) {
      if (entry.id > 0) continue;
      const place = news.findIndex((candidate) => deepEqual(sign(candidate), sign(entry)));
      // Whether one whose answer got lost was stored, only its likeness tells.
      const [found] = place >= 0 || isStored ? news.splice(Math.max(place, 0), 1) : [];
      if (found) serverIds.set(entry.id, found.id);
    }
  };

  const toServerId = (id: number) => serverIds.get(id) ?? id;

  return {
    hasNew: (teacher: EditableTeacher) => NAMES.some((name) => teacher[name].some(({ id }) => id < 0)),

    /** What is sent with new entries, and whether the server is known to have it. */
    noteSent: (teacher: EditableTeacher, isStored: boolean) => {
      sent = { teacher, isStored };
    },
    /** Finds them in what is read next. */
    learn: (read: EditableTeacher) => {
      for (const name of NAMES) if (sent) learnIn(name, sent.teacher[name], read[name], sent.isStored);
      sent = undefined;
    },

    /** Adds an entry, or changes what has been changed of one since it was as `opened`. */
    put: <Name extends ListName>(name: Name, item: Draft<Entry<Name>>, opened?: object) => {
      newestId = getMinId({ items: [{ id: newestId }] });
      const ownId = newestId;
      const { related }: Kind<Entry<Name>> = KINDS[name];
      return (teacher: EditableTeacher): EditableTeacher => {
        const items: readonly Entry<Name>[] = teacher[name];
        const ids = [toServerId(item.id || ownId), toServerId(ownId)];
        const present = items.find(({ id }) => ids.includes(id));
        // One that was deleted elsewhere becomes a new one.
        const entry = { ...item, id: present?.id ?? ownId } as Entry<Name>;
        if (!present) return { ...teacher, [name]: [...items, entry] };
        const { id } = present;
        const changed = opened ? { ...keepChanges(present, opened, entry, related), id } : entry;
        return { ...teacher, [name]: getUpdatedList({ item: changed, items }) };
      };
    },

    remove:
      (name: ListName, id: number) =>
      (teacher: EditableTeacher): EditableTeacher => ({
        ...teacher,
        [name]: teacher[name].filter((entry) => entry.id !== toServerId(id)),
      }),
  };
};

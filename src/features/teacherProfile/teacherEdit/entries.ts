import type { EditableTeacher } from '../../../api';
import { keepChanges, type Related } from '../../../app/utils';
import { type Draft, getUpdatedList } from './rules';

type Lists = Pick<EditableTeacher, 'teachingSubjects' | 'educations' | 'teachingPlaces' | 'certificates'>;
export type ListName = keyof Lists;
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
  certificates: { sign: ({ imageUrl }) => imageUrl },
};

const NAMES = Object.keys(KINDS) as ListName[];

/** `isNewer`: what is read was asked for after the entry had been sent. */
type Find = (read: EditableTeacher, isNewer: boolean) => { id: number } | undefined;

/** All ids by which each entry of a list has been known: a new one has its own until it is read again. */
const createIds = () => {
  const groups = new Map<number, Set<number>>();
  const of = (id: number) => groups.get(id) ?? new Set([id]);
  return {
    of,
    isKnown: (id: number) => groups.has(id),
    join: (id: number, other: number) => {
      const group = of(id).add(other);
      for (const one of group) groups.set(one, group);
    },
  };
};

/** The entries of the profile's lists, each changed by itself: those that were added or changed elsewhere stay. */
export const createEntries = () => {
  const ids = {
    teachingSubjects: createIds(),
    educations: createIds(),
    teachingPlaces: createIds(),
    certificates: createIds(),
  } satisfies Record<ListName, object>;
  /** How to find the new entries that have been sent, by their own ids. */
  const sent = new Map<number, { name: ListName; find: Find }>();
  let newestId = 0;

  const expect = <Name extends ListName>(name: Name, { [name]: list }: Lists, isStored: boolean) => {
    const entries: readonly Entry<Name>[] = list;
    const { sign }: Kind<Entry<Name>> = KINDS[name];
    // The server may write a number as a text.
    const isLike = (entry: Entry<Name>) => (other: Entry<Name>) => String(sign(other)) === String(sign(entry));
    const known = new Set(entries.map(({ id }) => id));
    for (const entry of entries) {
      if (entry.id > 0 || (isStored && !sent.has(entry.id))) continue;
      const find: Find = (read, isNewer) => {
        const present: readonly Entry<Name>[] = read[name];
        const news = present.filter(({ id }) => !known.has(id) && !ids[name].isKnown(id));
        return (
          present.find(({ id }) => ids[name].of(entry.id).has(id)) ??
          news.find(isLike(entry)) ??
          // Whether one whose answer got lost was stored, only its likeness tells.
          (isStored && isNewer ? news[0] : undefined)
        );
      };
      sent.set(entry.id, { name, find });
    }
  };

  return {
    /** By which an entry was known here at first. */
    getFirstId: (name: ListName, id: number) => [...ids[name].of(id)][0],
    hasNew: (teacher: EditableTeacher) => NAMES.some((name) => teacher[name].some(({ id }) => id < 0)),

    /** A profile with new entries is on its way to the server. */
    noteSent: (teacher: EditableTeacher) => {
      for (const name of NAMES) expect(name, teacher, false);
    },
    /** It has arrived. */
    noteStored: (teacher: EditableTeacher) => {
      for (const name of NAMES) expect(name, teacher, true);
    },
    /** Before the profile is read: the returned function finds those that have been sent in what has come. */
    startReading: () => {
      const asked = new Set(sent.values());
      return (read: EditableTeacher) => {
        for (const [ownId, expected] of sent) {
          const isNewer = asked.has(expected);
          const entry = expected.find(read, isNewer);
          if (!entry) continue;
          ids[expected.name].join(ownId, entry.id);
          if (isNewer) sent.delete(ownId);
        }
      };
    },

    /** Adds an entry, or changes what has been changed of one since it was as `opened`. */
    put: <Name extends ListName>(name: Name, item: Draft<Entry<Name>>, opened?: object) => {
      newestId -= 1;
      const ownId = newestId;
      if (item.id) ids[name].join(item.id, ownId);
      const { related }: Kind<Entry<Name>> = KINDS[name];
      return (teacher: EditableTeacher): EditableTeacher => {
        const items: readonly Entry<Name>[] = teacher[name];
        const present = items.find(({ id }) => ids[name].of(ownId).has(id));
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
        [name]: teacher[name].filter((entry) => !ids[name].of(id).has(entry.id)),
      }),
  };
};

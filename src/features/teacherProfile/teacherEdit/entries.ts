import type { EditableTeacher } from '../../../api';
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
  certificates: { sign: ({ imageUrl }) => imageUrl },
};

const NAMES = Object.keys(KINDS) as ListName[];

type Find = (read: EditableTeacher) => { id: number } | undefined;

/**
 * The entries of the profile's lists, each changed by itself: those that were added or changed elsewhere stay. One that was
 * added here has an id of its own until it is read again.
 */
export const createEntries = () => {
  const serverIds = new Map<number, number>();
  /** How to find those that have been sent, by their own ids. */
  const sent = new Map<number, Find>();
  let newestId = 0;

  const noteSentIn = <Name extends ListName>(name: Name, entries: readonly Entry<Name>[], isStored: boolean) => {
    const { sign }: Kind<Entry<Name>> = KINDS[name];
    // The server may write a number as a text.
    const isLike = (entry: Entry<Name>) => (other: Entry<Name>) => String(sign(other)) === String(sign(entry));
    const known = new Set(entries.map(({ id }) => id));
    for (const entry of entries) {
      if (entry.id > 0 || serverIds.has(entry.id)) continue;
      sent.set(entry.id, (read) => {
        const found = new Set(serverIds.values());
        const news = read[name].filter(({ id }: Entry<Name>) => !known.has(id) && !found.has(id));
        // Whether one whose answer got lost was stored, only its likeness tells.
        return news.find(isLike(entry)) ?? (isStored ? news[0] : undefined);
      });
    }
  };

  const toServerId = (id: number) => serverIds.get(id) ?? id;

  return {
    /** By which an entry was known here at first. */
    getFirstId: (id: number) => [...serverIds].find(([, serverId]) => serverId === id)?.[0] ?? id,
    hasNew: (teacher: EditableTeacher) => NAMES.some((name) => teacher[name].some(({ id }) => id < 0)),

    /** What is sent with new entries, and whether the server is known to have it. */
    noteSent: (teacher: EditableTeacher, isStored: boolean) => {
      for (const name of NAMES) noteSentIn(name, teacher[name], isStored);
    },
    /** Before the profile is read: finds those that had been sent by then in what is given to the returned function. */
    startReading: () => {
      const asked = [...sent];
      return (read: EditableTeacher) => {
        for (const [ownId, find] of asked) {
          const entry = sent.get(ownId) === find && find(read);
          if (!entry) continue;
          serverIds.set(ownId, entry.id);
          sent.delete(ownId);
        }
      };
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

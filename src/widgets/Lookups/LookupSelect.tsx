import type { ComponentProps } from 'react';
import { Select } from '../../ui';
import { lookupFailure } from './LookupFailure';
import type { Lookup } from './lookups';

type Named = { id: number; name: string };

/** The value as a record, or as the id of one: it shows as soon as the list with it has been loaded. */
export type Selected<Item> = Item | number | null;

/** What each field of this kind takes from its owner. */
export type LookupFieldProps<Item> = {
  selected?: Selected<Item>;
  onSelect: (item: Item) => void;
  /** An empty text shows none. */
  label?: string;
  invalid?: boolean;
  invalidMessage?: string;
};

type LookupSelectProps<Item> = Omit<ComponentProps<typeof Select<Item>>, 'selected' | 'data' | 'keyExtractor'> & {
  selected?: Selected<Item>;
  lookup: Lookup<Item>;
  /** Runs each time the list opens. */
  load: () => void;
  /** By default the load. */
  retry?: () => void;
};

export const nameOf = ({ name }: { name: string }) => name;
export const idOf = ({ id }: { id: number }) => String(id);

/** A field whose list comes from the server when it opens. */
export const LookupSelect = <Item extends Named>({
  selected,
  lookup: { found, loading, failed },
  load,
  retry = load,
  ...props
}: LookupSelectProps<Item>) => (
  <Select
    getTitle={nameOf}
    {...props}
    selected={typeof selected === 'number' ? found.find(({ id }) => id === selected) : selected}
    data={found}
    keyExtractor={idOf}
    loading={loading}
    failure={lookupFailure(failed, retry)}
    onListOpen={load}
  />
);

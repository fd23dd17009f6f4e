import { Fragment, type ReactNode } from 'react';

type EntryListProps<Entry> = { entries: readonly Entry[]; children: (entry: Entry) => ReactNode };

/** Each entry stays in its place while its id changes, which a new one's does once it is stored: the keyboard may be on it. */
export const EntryList = <Entry,>({ entries, children }: EntryListProps<Entry>) =>
  entries.map((entry, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: see above
    <Fragment key={place}>{children(entry)}</Fragment>
  ));

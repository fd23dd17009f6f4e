import { Fragment, type ReactNode } from 'react';
import { useSelector } from '../../../app/store';
import { type ListName, selectControls } from '../../../features/teacherProfile/teacherEdit';

type EntryListProps<Entry> = {
  name: ListName;
  entries: readonly Entry[];
  children: (entry: Entry) => ReactNode;
};

/** A new entry's id changes once it is stored. Its card stays the same one, with the keyboard on it. */
export const EntryList = <Entry extends { id: number }>({ name, entries, children }: EntryListProps<Entry>) => {
  const { controls } = useSelector(selectControls);
  return entries.map((entry) => <Fragment key={controls.getFirstId(name, entry.id)}>{children(entry)}</Fragment>);
};

import { type ComponentType, useEffect } from 'react';
import { type Slices, useSelector } from '../../../../app/store';
import { type ClientOrderEditorFields, isOrderLoaded } from '../../../../features/clientOrders/clientOrderEditor';

type Handlers = Slices['clientOrderEditor'][1];
type ListName = Exclude<Extract<keyof Handlers, `handleLoad${string}`>, 'handleLoadEditableOrder'>;

/** Keeps a list loaded: `load` is a new function whenever what the list depends on has changed. */
const ListLoad = ({ name }: { name: ListName }) => {
  const load = useSelector(({ clientOrderEditor }) => clientOrderEditor[1])[name];
  useEffect(() => load(), [load]);
  return null;
};

type RelatedQuiz = {
  /** The lists that its fields offer. */
  lists: readonly ListName[];
  fields: { readonly [Field in ClientOrderEditorFields]?: ComponentType };
};

/** The questions that follow from each other, one at a time. */
export const relatedQuiz =
  ({ lists, fields }: RelatedQuiz) =>
  () => {
    const { field, isLoaded } = useSelector(({ clientOrderEditor: [state] }) => ({
      field: state.field,
      isLoaded: isOrderLoaded(state),
    }));
    if (!isLoaded) return null;
    const Field = new Map(Object.entries(fields)).get(field ?? '');
    return (
      <>
        {lists.map((name) => (
          <ListLoad key={name} name={name} />
        ))}
        {Field && <Field />}
      </>
    );
  };

import type { ReactNode } from 'react';
import { type Slices, useSelector } from '../../../../app/store';
import { isOrderLoaded, type LoadedEditorState } from '../../../../features/clientOrders/clientOrderEditor';

type Editor = {
  state: LoadedEditorState;
  order: LoadedEditorState['editableOrderParams'];
  properties: LoadedEditorState['editableOrderParamsAdditionalPropertiesObject'];
  handlers: Slices['clientOrderEditor'][1];
};

/** The input of one field of the order; without an order there is nothing to change. */
export const field = (draw: (editor: Editor) => ReactNode) => () => {
  const [state, handlers] = useSelector(({ clientOrderEditor }) => clientOrderEditor);
  if (!isOrderLoaded(state)) return null;
  return draw({
    state,
    order: state.editableOrderParams,
    properties: state.editableOrderParamsAdditionalPropertiesObject,
    handlers,
  });
};

import { type UseStore, useControls, useLocalStore } from '../../../app/store';
import { createCatalogControls } from './catalogControls';
import { createOrderControls } from './orderControls';
import { createOrderTeachersControls } from './orderTeachersControls';
import { type GetClientOrderState, INITIAL_CLIENT_ORDER_STATE, type SetClientOrderState } from './state';
import { createVisit } from './visit';

export const createClientOrderControls = (getState: GetClientOrderState, setState: SetClientOrderState) => {
  const visit = createVisit(setState);
  const { catalogControls, cancel: cancelCatalog } = createCatalogControls(getState, setState);

  const reset = () => {
    visit.begin();
    cancelCatalog();
    setState(() => INITIAL_CLIENT_ORDER_STATE);
  };

  return {
    orderControls: createOrderControls({ getState, setState, visit, reset }),
    catalogControls,
    orderTeachersControls: createOrderTeachersControls(getState, setState, visit),
  };
};

/** One order of the client with its teachers. */
export const useClientOrder = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(INITIAL_CLIENT_ORDER_STATE);
  const controls = useControls(() => createClientOrderControls(getState, setState));
  return { state: getState(), ...controls };
};

declare module '../../../app/store' {
  interface Slices {
    clientOrder: ReturnType<typeof useClientOrder>;
  }
}

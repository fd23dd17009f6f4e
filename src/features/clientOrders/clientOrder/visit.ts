import { AppEvents, emit } from '../../../app/events';
import { createLatest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { deleteToast, showToast, tellFailedPress } from '../../../services';
import type { ClientOrderState, SetClientOrderState } from './state';

type Outcome = { success: boolean; errorMessage: string };

type Press<Reply extends Outcome> = {
  toFlags: (loading: boolean, error?: unknown) => Partial<ClientOrderState>;
  request: () => Promise<Reply>;
  /** What the server's consent changes. */
  withReply?: (state: ClientOrderState, reply: Reply) => ClientOrderState;
  /** What can be learnt from its refusal. */
  withRefusal?: (state: ClientOrderState, reply: Reply) => ClientOrderState;
};

const unchanged = (state: ClientOrderState) => state;

const REFUSAL = 'clientOrderRefusal';

const tellRefusal = (message: string) =>
  showToast({ type: 'danger', title: 'Ошибка загрузки', message, key: REFUSAL, lifespan: 8000 });

/** What is asked for while one order is open changes nothing, and says nothing, once it has been closed. */
export const createVisit = (setState: SetClientOrderState) => {
  const visits = createLatest();
  const loads: { cancel: () => void }[] = [];
  let isOpen = visits.start();

  return {
    /** Another order opens, or none. */
    begin: () => {
      isOpen = visits.start();
      for (const load of loads) load.cancel();
    },

    /** Tells whether the order of now is still open when a reply comes. */
    watch: () => isOpen,

    /** A load that ends with the visit. */
    createLoad: <Inputs extends unknown[], Answer>(options: Parameters<typeof createLoad<Inputs, Answer>>[0]) => {
      const load = createLoad(options);
      loads.push(load);
      return load;
    },

    /** Something that the client does. Tells whether the server has done it, closed or not. */
    press: async <Reply extends Outcome>(press: Press<Reply>) => {
      const { toFlags, request, withReply = unchanged, withRefusal = unchanged } = press;
      const isStillOpen = isOpen;
      deleteToast(REFUSAL);
      setState(toFlags(true));
      try {
        const reply = await request();
        const withOutcome = reply.success ? withReply : withRefusal;
        if (isStillOpen()) {
          setState((state) => ({ ...withOutcome(state, reply), ...toFlags(false) }));
          if (!reply.success) tellRefusal(reply.errorMessage);
        }
        return reply.success;
      } catch (error) {
        if (isStillOpen()) {
          setState(toFlags(false, error));
          tellFailedPress(error);
        } else emit(AppEvents.LOG_ERROR, error);
        return false;
      }
    },
  };
};

export type Visit = ReturnType<typeof createVisit>;

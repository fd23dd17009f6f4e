import { acceptClientInviteMW, type ClientInvite, declineInviteMW, getInvitesForUserMW } from '../../../api';
import { createLatest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { tellFailedPress } from '../../../services';

type ClientInvitesState = {
  isEmpty: boolean;
  loadingInvites: boolean;
  errorLoadingInvites?: unknown;
  invites: ClientInvite[];
  /** True by `userContactId` while the answer to that invitation is on its way. */
  invitesLoadingMap: Record<number, boolean>;
};

export const USE_CLIENT_INVITES_STATE: ClientInvitesState = {
  isEmpty: false,
  loadingInvites: false,
  errorLoadingInvites: undefined,
  invites: [],
  invitesLoadingMap: {},
};

export const createClientInvitesControls = (
  getState: () => ClientInvitesState,
  setState: SetState<ClientInvitesState>,
) => {
  const load = createLoad({
    call: () => getInvitesForUserMW({ abortUnfinished: true }),
    tell: (loadingInvites, errorLoadingInvites) => setState({ loadingInvites, errorLoadingInvites }),
    take: (invites) => setState({ invites, isEmpty: invites.length === 0 }),
  });

  const visits = createLatest();
  let isOpen = visits.start();

  const withLoading = ({ userContactId }: ClientInvite, isLoading: boolean) => ({
    invitesLoadingMap: { ...getState().invitesLoadingMap, [userContactId]: isLoading },
  });

  /** An answered invitation goes; one whose answer failed stays, to be answered again. */
  const answer = async <Reply>(invite: ClientInvite, call: (answer: { invite: ClientInvite }) => Promise<Reply>) => {
    if (getState().invitesLoadingMap[invite.userContactId]) return undefined;
    const isStillOpen = isOpen;
    setState(withLoading(invite, true));
    try {
      const reply = await call({ invite });
      const invites = getState().invites.filter(({ userContactId }) => userContactId !== invite.userContactId);
      if (isStillOpen()) setState({ ...withLoading(invite, false), invites });
      return { reply };
    } catch (error) {
      if (isStillOpen()) setState(withLoading(invite, false));
      tellFailedPress(error);
      return undefined;
    }
  };

  return {
    /** After a failure only the retry loads. */
    loadInvites: async () => {
      if (!getState().errorLoadingInvites) await load();
    },
    retryLoadInvites: load,

    /** Gives nothing where it failed. */
    acceptInvite: async (invite: ClientInvite) => {
      const answered = await answer(invite, acceptClientInviteMW);
      return answered && { invite, userInfo: answered.reply };
    },
    declineInvite: async (invite: ClientInvite) => {
      await answer(invite, declineInviteMW);
    },

    reset: () => {
      load.cancel();
      isOpen = visits.start();
      setState(USE_CLIENT_INVITES_STATE);
    },
  };
};

/** Teachers who ask the client to confirm that he studies with them. */
export const useClientInvites = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(USE_CLIENT_INVITES_STATE);
  const controls = useControls(() => createClientInvitesControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    clientInvites: ReturnType<typeof useClientInvites>;
  }
}

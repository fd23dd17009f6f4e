import {
  acceptClientInviteMW,
  type ClientInvite,
  declineInviteMW,
  getInvitesForUserMW,
  getLessonCoursesForClientMW,
} from '../../../api';
import { createLatest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { type SetState, type UseStore, useControls, useLocalStore, useSelector } from '../../../app/store';
import { lookBeforeFailing, tellFailedPress } from '../../../services';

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
  courses: {
    /** Of the courses that the client has, if they are known. */
    getCourseIds: () => readonly number[] | undefined;
    loadLessonCourses: () => Promise<void>;
  },
) => {
  const show = (invites: ClientInvite[]) => setState({ invites, isEmpty: invites.length === 0 });
  const load = createLoad({
    call: () => getInvitesForUserMW({ abortUnfinished: true }),
    tell: (loadingInvites, errorLoadingInvites) => setState({ loadingInvites, errorLoadingInvites }),
    take: show,
    renewed: true,
  });

  const visits = createLatest();
  let isOpen = visits.start();

  const withLoading = ({ userContactId }: ClientInvite, isLoading: boolean) => ({
    invitesLoadingMap: { ...getState().invitesLoadingMap, [userContactId]: isLoading },
  });

  /**
   * An invitation that is no more was accepted, declined or withdrawn, perhaps elsewhere. Only of an accepted one there is a
   * new course.
   */
  const isAnswered = async ({ userContactId }: ClientInvite, isYes: boolean, coursesBefore: readonly number[]) => {
    const [invites, coursesNow] = await Promise.all([getInvitesForUserMW(), getLessonCoursesForClientMW()]);
    if (invites.some((invite) => invite.userContactId === userContactId)) return false;
    return coursesNow.some(({ id }) => !coursesBefore.includes(id)) === isYes;
  };

  /** An answered invitation goes, once its teacher stands among the others; one whose answer failed stays. */
  const answer = async <Reply>(
    invite: ClientInvite,
    isYes: boolean,
    call: (answer: { invite: ClientInvite }) => Promise<Reply>,
  ) => {
    if (getState().invitesLoadingMap[invite.userContactId]) return undefined;
    const isStillOpen = isOpen;
    const coursesBefore = courses.getCourseIds();
    setState(withLoading(invite, true));
    try {
      const { reply } = await lookBeforeFailing<{ reply?: Reply }>({
        call: async () => ({ reply: await call({ invite }) }),
        mayBeDone: () => false,
        find: async () => (coursesBefore && (await isAnswered(invite, isYes, coursesBefore)) ? {} : undefined),
      });
      if (isYes && isStillOpen()) await courses.loadLessonCourses();
      if (isStillOpen()) {
        setState(withLoading(invite, false));
        show(getState().invites.filter(({ userContactId }) => userContactId !== invite.userContactId));
      }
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
      const answered = await answer(invite, true, acceptClientInviteMW);
      return answered && { invite, userInfo: answered.reply };
    },
    declineInvite: async (invite: ClientInvite) => {
      await answer(invite, false, declineInviteMW);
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
  const courses = useSelector(({ clientLessonCourses }) => clientLessonCourses.controls);
  const controls = useControls(() => createClientInvitesControls(getState, setState, courses));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    clientInvites: ReturnType<typeof useClientInvites>;
  }
}

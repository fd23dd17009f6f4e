import { useEffect } from 'react';
import type { BellMessage } from '../../api';
import { checkForUnreadMessagesMW, getBellMessagesMW, markMessagesAsReadMW } from '../../api';
import { AppEvents, BellMessagesEvents, emit, useEvent } from '../../app/events';
import { onlyNewest } from '../../app/latest';
import { createLoad } from '../../app/load';
import { createPagedList } from '../../app/pagedList';
import { type SetState, type UseStore, useControls, useLocalStore, useSelector } from '../../app/store';

const PAGE_SIZE = 10;

export const initialState = {
  messages: [] as BellMessage[],
  /** The last load found no message at all. */
  empty: false,
  /** A page is on its way. */
  request: false,
  /** The last load failed. Nothing is loaded until the retry. */
  error: false,
  unreadCount: 0,
  skip: 0,
  endReached: false,
};

type BellMessagesState = typeof initialState;

const markAsRead = async (messages: BellMessage[]) => {
  const unread = messages.filter(({ isRead }) => !isRead);
  const messageIds = unread.filter(({ id }) => id !== 0).map(({ id }) => id);
  const recipientIds = unread
    .filter(({ id, recipientId }) => id === 0 && recipientId)
    .map(({ recipientId }) => Number(recipientId));
  try {
    await markMessagesAsReadMW({ messageIds, recipientIds });
  } catch (error) {
    emit(AppEvents.LOG_ERROR, error);
  }
};

export const createBellMessagesControls = (
  getState: () => BellMessagesState,
  setState: SetState<BellMessagesState>,
) => {
  const byNewest = onlyNewest();

  /** The number belongs to the bell, which is always in sight. */
  const checkForUnreadMessages = createLoad({
    call: checkForUnreadMessagesMW,
    tell: () => {},
    take: (unreadCount) => setState({ unreadCount }),
    renewed: true,
  });

  const shown = new WeakSet<BellMessage>();
  let marking = Promise.resolve();
  /** What is shown counts as read. */
  const show = (messages: BellMessage[]) => {
    const added = messages.filter((message) => !shown.has(message));
    if (added.length === 0) return;
    for (const message of added) shown.add(message);
    marking = markAsRead(added).then(() => checkForUnreadMessages());
  };

  const list = createPagedList<BellMessage>({
    read: () => {
      const { messages: items, request: loading, skip: position, error, empty } = getState();
      return { items, loading, position, error, empty };
    },
    write: ({ items: messages, loading: request, position: skip, error, empty }) => {
      setState({ messages, request, skip, error: !!error, empty, endReached: skip === Number.POSITIVE_INFINITY });
      show(messages);
    },
    loadPage: ({ offset: skip }) => getBellMessagesMW({ maxResults: PAGE_SIZE, skip }),
    pageSize: PAGE_SIZE,
    // It is read by the time it comes again.
    identify: ({ isRead, ...message }) => JSON.stringify(message),
    renewed: true,
  });

  /** Forgets the list; the count of unread messages belongs to the bell and stays. */
  const reset = () => {
    list.cancel();
    setState(({ unreadCount }) => ({ ...initialState, unreadCount }));
  };

  return {
    checkForUnreadMessages,
    getBellMessages: async () => {
      await list.loadNext();
      await marking;
    },
    retry: list.retry,
    reset,
    /** Begins with the first page; the returned function clears the list. */
    initialize: () => {
      reset();
      list.loadNext();
      return byNewest(reset);
    },
  };
};

/** What the server has told the user: a list that is loaded while it is open, and the number at the bell. */
export const useBellMessages = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createBellMessagesControls(getState, setState));

  useEvent(BellMessagesEvents.CHECK_FOR_UNREAD, controls.checkForUnreadMessages);

  const isSignedIn = useSelector(({ session }) => Boolean(session.state.token));
  useEffect(() => {
    if (isSignedIn) controls.checkForUnreadMessages();
  }, [isSignedIn, controls]);

  return { state: getState(), controls };
};

declare module '../../app/store' {
  interface Slices {
    bellMessages: ReturnType<typeof useBellMessages>;
  }
}

import { useEffect } from 'react';
import type { BellMessage } from '../../api';
import { checkForUnreadMessagesMW, getBellMessagesMW, markMessagesAsReadMW } from '../../api';
import { AppEvents, BellMessagesEvents, emit, useEvent } from '../../app/events';
import { createLatest, onlyNewest } from '../../app/latest';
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

const markAsRead = async (page: BellMessage[]) => {
  const unread = page.filter(({ isRead }) => !isRead);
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
  const list = createPagedList<BellMessage>({
    read: () => {
      const { messages: items, request: loading, skip: position, error, empty } = getState();
      return { items, loading, position, error, empty };
    },
    write: ({ items: messages, loading: request, position: skip, error, empty }) =>
      setState({ messages, request, skip, error: !!error, empty, endReached: skip === Number.POSITIVE_INFINITY }),
    loadPage: ({ offset: skip }) => getBellMessagesMW({ maxResults: PAGE_SIZE, skip }),
    pageSize: PAGE_SIZE,
    // It is read by the time it comes again.
    identify: ({ isRead, ...message }) => JSON.stringify(message),
  });
  const counting = createLatest();
  const byNewest = onlyNewest();

  const checkForUnreadMessages = async () => {
    const isCurrent = counting.start();
    try {
      const unreadCount = await checkForUnreadMessagesMW();
      if (isCurrent()) setState({ unreadCount });
    } catch (error) {
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  /** What has been shown counts as read. */
  const markWhatComes = async (loading: Promise<BellMessage[]>) => {
    const page = await loading;
    if (page.length === 0) return;
    await markAsRead(page);
    await checkForUnreadMessages();
  };

  /** Forgets the list; the count of unread messages belongs to the bell and stays. */
  const reset = () => {
    list.cancel();
    setState(({ unreadCount }) => ({ ...initialState, unreadCount }));
  };

  return {
    checkForUnreadMessages,
    getBellMessages: () => markWhatComes(list.loadNext()),
    retry: () => markWhatComes(list.retry()),
    reset,
    /** Begins with the first page; the returned function clears the list. */
    initialize: () => {
      reset();
      markWhatComes(list.loadNext());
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

/*
 * Serves the messages at a person's bell: a page of them, the number of unread ones, and three
 * ways to mark them as read. The records are changed in place in the world, so the next count
 * already reflects it.
 */
import type { BellMessage } from '../../src/api/records';
import { accepted } from '../replies';
import { type Call, forAnyone, forPerson, type Route } from '../routing';
import type { Person, World } from '../world';

const messagesOf = (world: World, person: Person) => world.messages.filter(({ personId }) => personId === person.id);

const toBellMessage = ({ personId: _personId, ...message }: World['messages'][number]): BellMessage => message;

/**
 * `idOf` picks the id that the numbers in the body are compared with: the message's own or its
 * recipient's. Ids of other people's messages have no effect.
 */
const markAsRead =
  (idOf: (message: BellMessage) => number) =>
  ({ world, person, body: ids }: Call<number[]> & { person: Person }) => {
    for (const message of messagesOf(world, person)) if (ids.includes(idOf(message))) message.isRead = true;
    return accepted(null);
  };

/** A push message that was pressed also hangs at the bell. */
const markPushAsRead = ({ world, query }: Call<undefined>) => {
  // Nobody needs to be signed in here, so the search covers everyone's messages; an unknown id is
  // accepted too.
  const message = world.messages.find(({ recipientId }) => recipientId === query.text('recipientId'));
  if (message) message.isRead = true;
  return accepted(null);
};

export const bellMessageRoutes: Route[] = [
  forPerson.get('/api/messages', ({ world, person, query }) => {
    // Without parameters the first ten are sent; `skip=10` alone gives positions 10 to 19.
    const skip = query.number('skip') ?? 0;
    return messagesOf(world, person)
      .slice(skip, skip + (query.number('maxResults') ?? 10))
      .map(toBellMessage);
  }),
  forPerson.get(
    '/api/messages/unread/count',
    ({ world, person }) => messagesOf(world, person).filter(({ isRead }) => !isRead).length,
  ),
  forPerson.post(
    '/api/message/markAsRead',
    markAsRead(({ id }) => id),
  ),
  forPerson.post(
    '/api/message/recipients/markAsRead',
    markAsRead(({ recipientId }) => Number(recipientId)),
  ),
  forAnyone.get('/api/push/recipient/markAsRead', markPushAsRead),
];

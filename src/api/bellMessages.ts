import { quietly } from '../app/quietly';
import type { BellMessage, BellMessagesPage } from './records';
import { requestNew } from './request';
import { doneOrThrow, listOrThrow, withResult } from './wrapper';

export { BellMessageType } from './records';

export const checkForUnreadMessages = () => quietly(() => requestNew<number>({ url: '/api/messages/unread/count' }));

export const checkForUnreadMessagesMW = doneOrThrow(
  checkForUnreadMessages,
  withResult('При проверке непрочитанных сообщений произошла ошибка.'),
);

export const getBellMessages = ({ maxResults, skip }: BellMessagesPage) =>
  requestNew<BellMessage[]>({ url: '/api/messages', queryParams: { maxResults, skip } });

export const getBellMessagesMW = listOrThrow(getBellMessages, 'При загрузке сообщений произошла ошибка.');

/** Messages without an id of their own are told by their recipient's. */
type ReadMessages = { messageIds?: number[]; recipientIds?: number[] };

export const markMessagesAsRead = ({ messageIds = [], recipientIds = [] }: ReadMessages) => {
  const mark = (url: string, ids: number[]) =>
    ids.length > 0 ? [quietly(() => requestNew({ url, method: 'POST', body: ids }))] : [];
  return Promise.all([
    ...mark('/api/message/markAsRead', messageIds),
    ...mark('/api/message/recipients/markAsRead', recipientIds),
  ]);
};

export const markMessagesAsReadMW = async (requestParams: ReadMessages) => {
  const response = await markMessagesAsRead(requestParams);
  if (response.every(({ ok }) => ok)) return response;
  throw new Error('При отправке информации о прочтении сообщений произошла ошибка.', {
    cause: { requestParams, response },
  });
};

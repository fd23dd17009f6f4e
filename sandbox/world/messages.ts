/*
 * Fills the bell with sample messages for each busy teacher and the client. Each person gets 23,
 * more than there are kinds, so that all actions occur. The position alone sets the kind, age and
 * read mark, while the person affects the ids and some of the action's parameters.
 */
import type { Dayjs } from 'dayjs';
import type { BellMessage } from '../../src/api/records';
import { BUSY_ORDER } from './clientOrders';
import { BUSY_TEACHERS, CLIENT } from './people';
import { pick, repeat, toMoment } from './sample';

type Message = BellMessage & { personId: number };

/**
 * Teacher 3 gets order 533000; the client has one fixed order instead.
 */
const orderOf = (personId: number) => (personId === CLIENT ? BUSY_ORDER : 530_000 + personId * 1000);

/** Every action that a message can have. */
const kinds: { action: string; title: string; params?: (personId: number) => object }[] = [
  { action: 'ORDER', title: 'Новая заявка', params: () => ({ orderId: 510_002 }) },
  { action: 'MY_ORDER', title: 'Заявка передана вам', params: (personId) => ({ orderId: orderOf(personId) }) },
  { action: 'REPORT', title: 'Заполните отчет', params: (personId) => ({ orderId: orderOf(personId) }) },
  { action: 'BALANCE', title: 'Низкий баланс' },
  { action: 'NEW_ORDERS', title: 'Новые заявки' },
  { action: 'INCOMING_PAYMENTS', title: 'Поступила оплата' },
  { action: 'TEACHER', title: 'Ваша анкета' },
  { action: 'TEACHER_EDIT_QUIZ', title: 'Анкета не заполнена' },
  { action: 'PROFILE_SETTINGS', title: 'Настройки профиля' },
  { action: 'VERIFICATION', title: 'Подтвердите личность' },
  { action: 'KNOWLEDGE_BASE', title: 'Полезная статья', params: () => ({ articleId: 1 }) },
  { action: 'SUPPORT_CHAT', title: 'Ответ поддержки' },
  { action: 'NEW_CHAT_MESSAGE', title: 'Новое сообщение', params: () => ({ chatId: 1 }) },
  { action: 'CREATE_LESSON', title: 'Создайте занятие' },
  { action: 'CLIENT_REVIEW', title: 'Оставьте отзыв', params: () => ({ orderId: BUSY_ORDER }) },
  { action: 'CLIENT_LESSONS', title: 'Новое занятие' },
  { action: 'CLIENT_ORDER', title: 'Ваша заявка', params: () => ({ orderId: BUSY_ORDER }) },
  { action: 'CLIENT_TEACHER', title: 'Ваш репетитор', params: () => ({ teacherId: 1 }) },
  { action: 'CANCEL_NOTIFICATION', title: 'Напоминание' },
];

/**
 * Newest first: position 0 is three minutes old and each next one is five hours older.
 */
export const createMessages = (now: Dayjs): Message[] =>
  [...BUSY_TEACHERS, CLIENT].flatMap((personId) =>
    repeat(23, (position) => {
      // Kinds without params end up with an empty string rather than an empty JSON object, so a
      // reader must check before parsing.
      const { action, title, params } = pick(kinds, position);
      // Positions 5, 11 and 17 share the id 0, so only recipientId tells a person's messages
      // apart. Unread are positions 0 to 3 and then 5, 10, 15 and 20, eight in all.
      return {
        personId,
        id: position % 6 === 5 ? 0 : personId * 1000 + position,
        recipientId: String(personId * 10_000 + position),
        title,
        body: `${title}. Нажмите, чтобы посмотреть подробности.`,
        date: toMoment(now.subtract(position * 5, 'hour').subtract(3, 'minute')),
        isRead: position >= 4 && position % 5 !== 0,
        action,
        actionParams: params ? JSON.stringify(params(personId)) : '',
      };
    }),
  );

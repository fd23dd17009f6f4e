/*
 * Describes signing in by code and by password, the start page and addresses that lead nowhere.
 * Entries without a person come signed out, and the report says so in place of a phone number.
 */
import type { Entries } from '../entry';

export default {
  LoginWithShortCode: {
    at: '/loginwithshortcode',
    steps: [
      { into: 'Номер телефона', type: '9000000002' },
      { press: 'Получить код в SMS' },
      { into: 'Код подтверждения', type: '1234' },
    ],
  },
  LoginWithPassword: {
    at: '/loginwithpassword',
    steps: [{ into: 'Логин', type: '+79000000002' }, { into: 'Пароль', type: 'sandbox1' }, { press: 'Войти' }],
  },
  'Teacher, at the start': {
    as: 6,
    at: '/',
    withFrame: true,
    unneeded: ['GET /api/teacher/profile/status', 'GET /api/messages/unread/count'],
  },
  NotFound: { at: '/no/such/page' },
  'NotFound, without a cabinet': { as: 7, at: '/' },
} satisfies Entries;

import type { Dayjs } from 'dayjs';
import type { UserSettings } from '../../src/api/records';
import { UserPerk, UserRole } from '../../src/enums';
import * as phones from '../phones';
import { MOSCOW } from './places';
import { pick, repeat } from './sample';

export type Person = {
  id: number;
  phoneNumber: string;
  firstName: string;
  patrName: string;
  lastName: string;
  roles: UserRole[];
  perks: UserPerk[];
  email: string;
  password: string;
  /** A path on this server, or empty. */
  photo: string;
  /** Its square part. */
  photoSquare: string;
  areaId: number;
  /** New orders reach this person so many hours late. */
  ordersDelay?: number;
  settings: Omit<UserSettings, 'phoneNumber' | 'email'>;
};

const createSettings = (): Person['settings'] => ({
  showInResults: true,
  showOnMap: true,
  showAtPartners: true,
  sendSuitableInfo: true,
  sendMailing: true,
  pupilsNeedFromDate: null,
  deletePermission: { permission: true, warningLevel: 0, comments: '' },
  messageSettings: {
    sendSuitableOrderMessages: true,
    sendMatchedOrderMessages: true,
    sendPush: true,
    sendSMS: false,
    sendEmail: true,
    sendMessenger: false,
    sendTelegram: false,
    sendOnWeekdays: true,
    sendOnHolidays: false,
    sendOnWeekdaysFrom: '09:00:00',
    sendOnWeekdaysTo: '21:00:00',
    sendOnHolidaysFrom: '',
    sendOnHolidaysTo: '',
    telegramUserId: 0,
    timeZone: 3,
  },
});

const photoOf = (id: number) => `/sandbox/pictures/person-${id}.svg`;

const person = (given: Pick<Person, 'id' | 'phoneNumber' | 'firstName' | 'lastName'> & Partial<Person>): Person => ({
  patrName: '',
  roles: [],
  perks: [],
  email: `person${given.id}@example.com`,
  password: 'sandbox1',
  photo: photoOf(given.id),
  photoSquare: given.photo ?? photoOf(given.id),
  areaId: MOSCOW,
  settings: createSettings(),
  ...given,
});

const notDeletable = (warningLevel: number, comments: string): Person['settings'] => ({
  ...createSettings(),
  deletePermission: { permission: false, warningLevel, comments },
});

/** The four teachers whose cabinets are full. */
export const BUSY_TEACHERS = [1, 2, 3, 4];
/** The client with a full cabinet. */
export const CLIENT = 5;

/** The people to sign in as. Any other number becomes a new client. */
const createTesters = (now: Dayjs): Person[] => [
  // Teaches one subject, has no perks, and may delete her account.
  person({
    id: 1,
    phoneNumber: phones.ANNA,
    firstName: 'Анна',
    patrName: 'Андреевна',
    lastName: 'Примерова',
    roles: [UserRole.TEACHER],
  }),
  // Everything that a profile can have; his status warns that he takes no pupils now.
  person({
    id: 2,
    phoneNumber: phones.BORIS,
    firstName: 'Борис',
    patrName: 'Борисович',
    lastName: 'Образцов',
    roles: [UserRole.TEACHER],
    perks: [UserPerk.DealOperations],
    settings: {
      ...notDeletable(0, 'Ваш запрос принят и будет обработан в ближайшее время.'),
      pupilsNeedFromDate: now.add(10, 'day').format('YYYY-MM-DD'),
    },
  }),
  // Is paid through the service, but has no card for payouts.
  person({
    id: 3,
    phoneNumber: phones.VERA,
    firstName: 'Вера',
    patrName: 'Викторовна',
    lastName: 'Пробная',
    roles: [UserRole.TEACHER],
    perks: [UserPerk.StoreCardForPayout, UserPerk.PaysPerLesson],
    settings: notDeletable(1, 'Удаление невозможно: у вас есть неоплаченные заявки.'),
  }),
  // Every perk: clients can appoint him at once.
  person({
    id: 4,
    phoneNumber: phones.GLEB,
    firstName: 'Глеб',
    patrName: 'Геннадьевич',
    lastName: 'Макетов',
    roles: [UserRole.TEACHER],
    perks: [
      UserPerk.StoreCardForPayout,
      UserPerk.DealOperations,
      UserPerk.PaysPerLesson,
      UserPerk.AvailableTeacherEnabled,
    ],
    settings: notDeletable(2, 'Удаление невозможно: у вас запланированы занятия.'),
  }),
  // A full client cabinet.
  person({
    id: 5,
    phoneNumber: phones.DARIA,
    firstName: 'Дарья',
    lastName: 'Ученикова',
    roles: [UserRole.CLIENT],
  }),
  // A beginner in both roles, with empty lists: his profile, documents and e-mail are missing.
  person({
    id: 6,
    phoneNumber: phones.EGOR,
    firstName: 'Егор',
    patrName: 'Ефимович',
    lastName: 'Двояков',
    roles: [UserRole.TEACHER, UserRole.CLIENT],
    email: '',
    photo: '',
    ordersDelay: 3,
  }),
  // No role, so nowhere to go.
  person({ id: 7, phoneNumber: phones.ZHANNA, firstName: 'Жанна', lastName: 'Ничейная', photo: '' }),
  // A client without lessons: whoever adds her as a pupil invites her to her first.
  person({ id: 8, phoneNumber: phones.OLGA, firstName: 'Ольга', lastName: 'Новичкова', roles: [UserRole.CLIENT] }),
];

const women = ['Алла', 'Белла', 'Валерия', 'Галина', 'Диана', 'Елена', 'Зоя', 'Инна', 'Кира', 'Лариса', 'Майя'];
const men = ['Артём', 'Богдан', 'Виктор', 'Григорий', 'Денис', 'Захар', 'Игорь', 'Кирилл', 'Леонид', 'Марк', 'Олег'];
const fathers = ['Алексе', 'Серге', 'Андре', 'Никола', 'Дмитри', 'Юрь', 'Матве'];
const surnames = ['Образов', 'Пробников', 'Шаблонов', 'Эталонов', 'Моделев', 'Эскизов', 'Чертежов', 'Лекалов'];

const OTHER_TEACHERS = 55;

export const isWoman = (id: number) => id % 2 === 1;

const createOtherTeachers = (): Person[] =>
  repeat(OTHER_TEACHERS, (position) => {
    const id = 101 + position;
    return person({
      id,
      phoneNumber: `+7901000${String(id).padStart(4, '0')}`,
      firstName: pick(isWoman(id) ? women : men, position),
      patrName: pick(fathers, position) + (isWoman(id) ? 'евна' : 'евич'),
      lastName: `${pick(surnames, position * 3)}${isWoman(id) ? 'а' : ''}`,
      roles: [UserRole.TEACHER],
      areaId: position < 40 ? MOSCOW : 2 + (position % 9),
    });
  });

export const createPeople = (now: Dayjs): Person[] => [...createTesters(now), ...createOtherTeachers()];

/** A phone number that nobody has signed in with becomes a client. */
export const newClient = (id: number, phoneNumber: string): Person =>
  person({
    id,
    phoneNumber,
    firstName: '',
    lastName: '',
    roles: [UserRole.CLIENT],
    email: '',
    password: '',
    photo: '',
  });

export const personIsTeacher = ({ roles }: Person) => roles.includes(UserRole.TEACHER);
export const personIsClient = ({ roles }: Person) => roles.includes(UserRole.CLIENT);

const digits = (phoneNumber: string) => phoneNumber.replace(/\D/g, '');

/** Phone numbers compare by their digits, however they are written. */
export const samePhone = (one: string, other: string) => digits(one) === digits(other);

export const fullNameOf = ({ firstName, patrName, lastName }: Person) =>
  [lastName, firstName, patrName].filter(Boolean).join(' ');

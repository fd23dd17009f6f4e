import { UserPerk, UserRole } from '../../src/enums';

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
  photoPathSquare: string;
  areaId: number;
  /** New orders reach this person so many hours late. */
  ordersDelay?: number;
};

const person = (given: Pick<Person, 'id' | 'phoneNumber' | 'firstName' | 'lastName'> & Partial<Person>): Person => ({
  patrName: '',
  roles: [],
  perks: [],
  email: `person${given.id}@example.com`,
  password: 'sandbox1',
  photoPathSquare: '',
  areaId: 1,
  ...given,
});

export const createPeople = (): Person[] => [
  person({
    id: 1,
    phoneNumber: '+79000000001',
    firstName: 'Анна',
    patrName: 'Андреевна',
    lastName: 'Примерова',
    roles: [UserRole.TEACHER],
  }),
  person({
    id: 2,
    phoneNumber: '+79000000002',
    firstName: 'Борис',
    patrName: 'Борисович',
    lastName: 'Образцов',
    roles: [UserRole.TEACHER],
    perks: [UserPerk.DealOperations],
  }),
  person({
    id: 3,
    phoneNumber: '+79000000003',
    firstName: 'Вера',
    patrName: 'Викторовна',
    lastName: 'Пробная',
    roles: [UserRole.TEACHER],
    perks: [UserPerk.PaysPerLesson],
  }),
  person({
    id: 4,
    phoneNumber: '+79000000004',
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
  }),
  person({
    id: 5,
    phoneNumber: '+79000000005',
    firstName: 'Дарья',
    lastName: 'Ученикова',
    roles: [UserRole.CLIENT],
  }),
  person({
    id: 6,
    phoneNumber: '+79000000006',
    firstName: 'Егор',
    patrName: 'Ефимович',
    lastName: 'Двояков',
    roles: [UserRole.TEACHER, UserRole.CLIENT],
    ordersDelay: 3,
  }),
  person({ id: 7, phoneNumber: '+79000000007', firstName: 'Жанна', lastName: 'Ничейная' }),
];

/** A phone number that nobody has signed in with becomes a client. */
export const newClient = (id: number, phoneNumber: string): Person =>
  person({ id, phoneNumber, firstName: '', lastName: '', roles: [UserRole.CLIENT], email: '', password: '' });

export const personIsTeacher = ({ roles }: Person) => roles.includes(UserRole.TEACHER);
export const personIsClient = ({ roles }: Person) => roles.includes(UserRole.CLIENT);

const digits = (phoneNumber: string) => phoneNumber.replace(/\D/g, '');

/** Phone numbers compare by their digits, however they are written. */
export const samePhone = (one: string, other: string) => digits(one) === digits(other);

/*
 * Lets a person read and change the account: e-mail, password, phone and notification choices, and
 * lets a teacher ask for its deletion. Handlers write straight into the person that comes with the
 * call, so the next read of the profile shows the change. Refusals are thrown before anything is
 * written. Changing the phone takes two calls: the first sends a code to the new number, the
 * second checks that code and moves the account over.
 */
import type {
  CodeVerification,
  MessageSettings,
  PasswordChange,
  PhoneChangeResult,
  ProfileDeletion,
  TelegramBotInfo,
  UserSettings,
} from '../../src/api/records';
import { accepted, Refusal } from '../replies';
import { type Call, forPerson, forTeacher, type Route } from '../routing';
import { changePhone } from '../rules/changePhone';
import { type Person, samePhone } from '../world';
import { checkCode, sendCode } from './session';

type PersonCall<Body = undefined> = Call<Body> & { person: Person };

const settings = ({ person }: PersonCall): UserSettings => ({
  phoneNumber: person.phoneNumber,
  email: person.email,
  ...person.settings,
});

/* The account */

const changeEmail = ({ world, person, body: { email } }: PersonCall<{ email: string }>) => {
  // The person's own record is left out, so sending the present address again is accepted.
  if (world.people.some((other) => other !== person && other.email === email))
    throw new Refusal('Этот e-mail уже занят');
  person.email = email;
  return accepted(null);
};

const changePassword = ({ person, body }: PersonCall<PasswordChange>) => {
  // Whoever has no password yet may set a first one; the old password is compared only when one is
  // stored.
  if (person.password && body.oldPassword !== person.password) throw new Refusal('Неверный текущий пароль');
  person.password = body.newPassword;
  return accepted(null);
};

const refuseTakenPhone = ({ world, person }: PersonCall<unknown>, phoneNumber: string) => {
  if (world.people.some((other) => other !== person && samePhone(other.phoneNumber, phoneNumber)))
    throw new Refusal('Этот номер уже занят');
};

const startPhoneChange = (call: PersonCall<{ phoneNumber: string }>) => {
  refuseTakenPhone(call, call.body.phoneNumber);
  return sendCode(call, call.body.phoneNumber);
};

const confirmPhone = (call: PersonCall<CodeVerification>): PhoneChangeResult => {
  const { world, person, body } = call;
  checkCode(world, body);
  // The number is tried again here because someone else may have taken it after the code went out.
  // changePhone must come last, once both checks have passed.
  refuseTakenPhone(call, body.phoneNumber);
  changePhone(world, person, body.phoneNumber);
  return { phoneNumberConfirmed: true, errorMessage: '' };
};

const notConfirmed = (errorMessage = ''): PhoneChangeResult => ({ phoneNumberConfirmed: false, errorMessage });

/** The answer comes later; until then the account works as before. */
const askForDeletion = ({ person }: PersonCall<ProfileDeletion>) => {
  if (!person.settings.deletePermission.permission) throw new Refusal(person.settings.deletePermission.comments);
  const comments = 'Ваш запрос принят и будет обработан в ближайшее время.';
  // The stored permission doubles as the mark of a pending request: a second call finds it false
  // and is refused with this same text.
  person.settings.deletePermission = { permission: false, warningLevel: 0, comments };
  return accepted(null);
};

/* The teacher's profile and notifications */

/** The record comes whole; only what this call is there for is taken from it. */
const saveProfileSettings = ({ person, body }: PersonCall<UserSettings>) => {
  // Picking fields by name keeps deletePermission and messageSettings in the body from overwriting
  // the stored ones.
  const { showInResults, showOnMap, showAtPartners, sendSuitableInfo, sendMailing, pupilsNeedFromDate } = body;
  const changes = { showInResults, showOnMap, showAtPartners, sendSuitableInfo, sendMailing, pupilsNeedFromDate };
  Object.assign(person.settings, changes);
  return accepted(null);
};

/** Only the messenger's bot changes the subscription. */
const saveMessageSettings = ({ person, body }: PersonCall<MessageSettings>) => {
  // These two are read from the stored settings and written after the spread, so they win over
  // whatever the body holds for them.
  const { sendTelegram, telegramUserId } = person.settings.messageSettings;
  person.settings.messageSettings = { ...body, sendTelegram, telegramUserId };
  return accepted(null);
};

export const settingsRoutes: Route[] = [
  forPerson.get('/api/user/profile', settings),
  forPerson.post('/api/user/profile/email', changeEmail),
  forPerson.post('/api/user/profile/password', changePassword),
  forPerson.post('/api/user/profile/phoneNumber/change', startPhoneChange),
  forPerson.post('/api/user/profile/phoneNumber/verify', confirmPhone, notConfirmed),
  forPerson.get(
    '/api/user/telegramBotInfo',
    ({ world, person }): TelegramBotInfo => ({ link: `${world.origin}/sandbox/telegram/${person.id}` }),
  ),
  forTeacher.post('/api/teacher/profile', saveProfileSettings),
  forTeacher.delete('/api/teacher/profile', askForDeletion),
  forTeacher.post('/api/teacher/profile/messageSettings', saveMessageSettings),
];

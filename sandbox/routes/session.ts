/*
 * Handles sign-in, device registration and the settings that the app reads at its start. Signing
 * in by phone takes two calls: `sendCode` stores the number under a new hash, and `checkCode`
 * later needs that hash with the same number. Sign-in by code and by password both end in
 * `signIn`, which claims orders and issues a token. Failures on the way are thrown as `Refusal`.
 * Codes, devices and tokens are kept in `world.accounts`.
 */
import type {
  CodeVerification,
  DeviceInfo,
  InitialSettings,
  LoginCredentials,
  LoginResult,
  RemoteEnums,
  UserInfoReply,
} from '../../src/api/records';
import { CommonRemoteApiErrors, RussianLevel } from '../../src/enums';
import { accepted, Refusal } from '../replies';
import { type Call, forAnyone, forPerson, forTeacher, type Route } from '../routing';
import { claimOrders } from '../rules/ownership';
import { autologinAddress } from '../site/pages';
import { toUserInfo } from '../views/person';
import { newClient, type Person, samePhone, type World } from '../world';

/**
 * One hour, 3,600,000 milliseconds, reported to the client after a sign-in by code.
 */
const CODE_LIFESPAN_MILLISECONDS = 60 * 60 * 1000;

/**
 * The keys are error codes and at the same time the phone number endings that trigger them in
 * `sendCode`.
 */
const codeRefusals: Record<string, string> = {
  '21': 'Не передан токен проверки.',
  '22': 'Проверка не пройдена.',
  '23': 'Проверка не удалась.',
  '33': 'Слишком много запросов кода. Повторите попытку через час.',
  '35': 'Не удалось отправить SMS.',
};

/** Sends a code to the number, unless its last two digits are an error code. */
export const sendCode = ({ world, query }: Pick<Call<unknown>, 'world' | 'query'>, phoneNumber: string) => {
  // The captcha comes before the number is looked at, and just the presence of a token is checked.
  // The numeric index 21 finds the key '21', since object keys are strings.
  if (world.captcha && !query.text('captchaToken'))
    throw new Refusal(codeRefusals[21], CommonRemoteApiErrors.MissingCaptchaToken);
  // A number ending in 33 is refused with error 33, and one ending in 50 gets a hash. This lets a
  // tester choose the failure by the number he types.
  const ending = phoneNumber.slice(-2);
  const refusal = codeRefusals[ending];
  if (refusal) throw new Refusal(refusal, Number(ending));
  // Each request gets a hash of its own and leaves earlier entries in place, so several can exist
  // for one number.
  const hash = `code-${world.newId()}`;
  world.accounts.codes.set(hash, phoneNumber);
  return accepted({ hash, phoneNumber });
};

/** The right code is 1234; 0000 is refused without a message. */
export const checkCode = (world: World, { hash, phoneNumber, confirmationCode }: CodeVerification) => {
  // The order decides which refusal is seen: 0000 is refused silently even with an unknown hash,
  // then the hash and number are matched, and a wrong code is reported last.
  if (confirmationCode === '0000') throw new Refusal();
  const sentTo = world.accounts.codes.get(hash);
  if (sentTo === undefined || !samePhone(sentTo, phoneNumber)) throw new Refusal('Код устарел. Запросите новый.');
  if (confirmationCode !== '1234') throw new Refusal('Неверный код');
};

const signIn = (world: World, person: Person): LoginResult => {
  // Orders are claimed before the user info is built, so the info is made from the state after the
  // claim.
  claimOrders(world, person);
  return {
    userLoggedIn: true,
    userInfo: { ...toUserInfo(world, person), token: world.accounts.issueToken(person) },
    errorMessage: '',
  };
};

/**
 * Has the same form as a successful result, so the client reads one type in both cases.
 */
const notSignedIn = (errorMessage = ''): LoginResult => ({ userLoggedIn: false, userInfo: null, errorMessage });

const signInWithCode = ({ world, body }: Call<CodeVerification>): LoginResult => {
  // The code is checked before the search, so a failed attempt creates nobody.
  checkCode(world, body);
  let person = world.people.find(({ phoneNumber }) => samePhone(phoneNumber, body.phoneNumber));
  // An unknown number is no error here: its owner is added to the world as a new client and signed
  // in at once.
  if (!person) {
    person = newClient(world.newId(), body.phoneNumber);
    world.people.push(person);
  }
  return { ...signIn(world, person), phoneConfirmedLifespanMilliseconds: CODE_LIFESPAN_MILLISECONDS };
};

const signInWithPassword = ({ world, body }: Call<LoginCredentials>): LoginResult => {
  const person = world.people.find(({ phoneNumber }) => samePhone(phoneNumber, body.login));
  // A person without a password cannot sign in this way; without the first test, a missing
  // password on both sides would compare as equal. An unknown login and a wrong password get the
  // same message.
  if (!person?.password || person.password !== body.password) throw new Refusal('Неверный логин или пароль');
  return signIn(world, person);
};

const registerDevice = ({ world, body }: Call<DeviceInfo>) => {
  const id = world.newId();
  // The new id comes after the spread so that it replaces an id sent in the body.
  world.accounts.devices.push({ ...body, id });
  return id;
};

const updateDevice = ({ world, body }: Call<DeviceInfo>) => {
  // The stored record is replaced as a whole, not merged, so a field absent from the body is gone
  // afterwards.
  const { devices } = world.accounts;
  const known = devices.findIndex(({ id }) => id === body.id);
  // The id outlives this sandbox in the browser's storage, so an unknown one is no mistake.
  if (known < 0) devices.push(body);
  else devices[known] = body;
  return accepted(null);
};

const setPushToken = ({ world, query }: Call<undefined>) => {
  const device = world.accounts.devices.find(({ id }) => id === query.number('deviceId'));
  // An unknown device is passed over and the call still succeeds. A missing `newToken` clears the
  // stored one.
  if (device) device.deviceToken = query.text('newToken') ?? '';
  return accepted(null);
};

const forgetPushToken = ({ world, query }: Call<undefined>) => {
  // The device is found by the token itself, as this call carries no device id, and its record
  // stays with an empty token.
  const device = world.accounts.devices.find(({ deviceToken }) => deviceToken === query.text('deviceToken'));
  if (device) device.deviceToken = '';
  return accepted(null);
};

/**
 * The site key is filled in only when the world has its captcha on, the same switch that makes
 * `sendCode` ask for a token.
 */
const initialSettings = ({ world }: Call<undefined>): InitialSettings => ({
  secureSettings: { captchaEnabled: world.captcha, captchaSiteKey: world.captcha ? 'sandbox-site-key' : '' },
  enabledTestGroups: ['availableTeachers'],
});

const enums: RemoteEnums = {
  russianLevels: [
    { value: RussianLevel.Perfect, name: 'Свободно' },
    { value: RussianLevel.Fine, name: 'Хорошо' },
    { value: RussianLevel.Medium, name: 'Средне' },
    { value: RussianLevel.None, name: 'Не говорю по-русски' },
  ],
};

const userInfo = ({ world, person }: { world: World; person: Person }): UserInfoReply => ({
  success: true,
  userInfo: toUserInfo(world, person),
  errorMessage: '',
});

/**
 * Accepts a call without reading or storing anything from it.
 */
const noted = () => accepted(null);

/**
 * The autologin route falls back to '/' without a `localPath` and has a token issued for the
 * address it returns.
 */
export const sessionRoutes: Route[] = [
  forAnyone.post('/api/regDevice', registerDevice),
  forAnyone.post('/api/updateDevice', updateDevice),
  forAnyone.get('/api/setFcmToken', setPushToken),
  forAnyone.get('/api/unregDevice', forgetPushToken),
  forAnyone.get('/api/initialSettings', initialSettings),
  forAnyone.get('/api/enums', () => enums),
  forAnyone.get('/api/confirm/phone/sendShortCode', (call) => sendCode(call, call.query.text('phoneNumber') ?? '')),
  forAnyone.post('/api/verifyAndAuth', signInWithCode, notSignedIn),
  forAnyone.post('/api/authenticate', signInWithPassword, notSignedIn),
  forPerson.get('/api/userInfo', userInfo),
  forTeacher.get('/api/teacher/autologinUrl', ({ world, query, person }) =>
    autologinAddress(world, query.text('localPath') ?? '/', world.accounts.issueToken(person)),
  ),
  forAnyone.post('/api/push/markAsDelivered', noted),
  forAnyone.post('/api/register/teacher', noted),
  forAnyone.post('/api/appReview', noted),
];

/*
 * Gathers what a teacher should know about profile, identity check, payout card, new orders and
 * e-mail into one status record. The item helper shapes the lines, and toProfileStatus computes
 * them anew from the world on each call, storing nothing. Lines that do not apply are null: the
 * card line without a paying perk, the e-mail line once an address is set. The profile verdict
 * decides both the profile line and the notConfirmed flag.
 */
import {
  EntityChangesState,
  type ProfileStatus,
  type ProfileStatusItem,
  TeacherProfileStatusAlertLevel,
} from '../../src/api/records';
import { ExternalActions } from '../../src/app/externalActions/ExternalActions';
import { BankCardDataType, DocumentVerificationStatus, UserPerk } from '../../src/enums';
import { profileVerdict } from '../rules/profileVerdict';
import type { Person, Teacher, World } from '../world';
import { toDay } from '../world/sample';
import { balanceOf } from './money';

const { OK, PENDING, WARNING, CRITICAL } = TeacherProfileStatusAlertLevel;

/**
 * Without an action the key itself is absent, not present with undefined, because spreading
 * undefined adds nothing.
 */
const item = (name: string, status: number, message: string, action?: ExternalActions): ProfileStatusItem => ({
  name,
  status,
  message,
  ...(action && { action }),
});

/**
 * The verdict goes first: an invalid profile stays CRITICAL even while its changes wait to be
 * processed.
 */
const profileState = (world: World, teacher: Teacher) => {
  const told = (status: number, message: string) => item('Анкета', status, message, ExternalActions.TEACHER);
  if (!profileVerdict(world, teacher).valid) return told(CRITICAL, 'Заполните анкету');
  const isWaiting = [EntityChangesState.New, EntityChangesState.PartiallyProcessed].includes(teacher.changesState);
  return isWaiting ? told(PENDING, 'Изменения проверяются') : told(OK, 'Анкета опубликована');
};

/**
 * The mapped type demands an entry for each status, so a new enum member fails type checking until
 * it gets one. The tuples are spread into item, so level must come before message.
 */
const verifications: { [status in DocumentVerificationStatus]: [level: number, message: string] } = {
  [DocumentVerificationStatus.NotSet]: [CRITICAL, 'Подтвердите личность'],
  [DocumentVerificationStatus.InProcess]: [PENDING, 'Документ проверяется'],
  [DocumentVerificationStatus.Approved]: [OK, 'Личность подтверждена'],
  [DocumentVerificationStatus.Declined]: [WARNING, 'Документ не принят, отправьте другой'],
  [DocumentVerificationStatus.Obsolete]: [WARNING, 'Документ устарел'],
};

/** Only teachers whom pupils pay through the service need a card. */
const payoutCardState = ({ cards }: World, { id, perks }: Person) => {
  // Either perk is enough to need a card.
  if (!perks.includes(UserPerk.DealOperations) && !perks.includes(UserPerk.PaysPerLesson)) return null;
  const hasCard = cards.some(({ teacherId, type }) => teacherId === id && type === BankCardDataType.ForPayouts);
  const [level, message] = hasCard ? [OK, 'Карта добавлена'] : [WARNING, 'Добавьте карту, чтобы получать оплаты'];
  return item('Карта для выплат', level, message, ExternalActions.PROFILE_SETTINGS);
};

/**
 * The first condition that holds gives the only message, so a hidden teacher with a negative
 * balance hears just about the balance. A balance of exactly 0 passes.
 */
const ordersState = (world: World, { settings, ordersDelay }: Person, teacher: Teacher) => {
  const told = (status: number, message: string, action?: ExternalActions) => item('Заявки', status, message, action);
  const { pupilsNeedFromDate: freeFrom, showInResults } = settings;
  if (balanceOf(world, teacher) < 0) return told(CRITICAL, 'Пополните баланс', ExternalActions.BALANCE);
  if (!showInResults) return told(WARNING, 'Ваша анкета скрыта', ExternalActions.PROFILE_SETTINGS);
  // The comparison is strict: a start date equal to today no longer holds orders back.
  if (freeFrom && freeFrom > toDay(world.clock.now()))
    return told(WARNING, 'Вы пока не ищете учеников', ExternalActions.PROFILE_SETTINGS);
  // A delay of 0 counts as none, like undefined.
  if (ordersDelay) return told(WARNING, `Новые заявки приходят на ${ordersDelay} ч позже`);
  return told(OK, 'Вы получаете новые заявки');
};

/** What still stands between a teacher and his work. */
export const toProfileStatus = (world: World, person: Person, teacher: Teacher): ProfileStatus => ({
  profileState: profileState(world, teacher),
  verificationState: item('Верификация', ...verifications[teacher.personVerification], ExternalActions.VERIFICATION),
  payoutCardState: payoutCardState(world, person),
  ordersState: ordersState(world, person, teacher),
  emailState: person.email ? null : item('E-mail', WARNING, 'Укажите адрес в настройках'),
  notConfirmed:
    !profileVerdict(world, teacher).valid || teacher.personVerification === DocumentVerificationStatus.NotSet,
});

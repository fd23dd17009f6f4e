import {
  getOrderMiddleware,
  isOrderReadyToPublishMW,
  type OrderParams,
  publishOrderMW,
  type UserInfo,
} from '../../../../api';
import { AppEvents, ClientOrderEvents, emit } from '../../../../app/events';
import { localStorage } from '../../../../app/storage';
import { OrderState, UserRole } from '../../../../enums';
import { getServerReason, isMissingRecord, isRefused, quietly, showToast } from '../../../../services';
import { isAbout } from '../inSight';
import type { CreateOrderState, GetCreateOrderState, SetCreateOrderState, SubjectAndPupil } from '../state';
import { toError } from './load';

/** What the session knows of the client, and is told. */
export type WizardSession = {
  getSessionState: () => { token?: string | null; userInfo: UserInfo | null };
  refreshUserInfo: () => Promise<void>;
  changeUserInfo: (changes: Partial<UserInfo>) => void;
};

export const getClient = ({ getSessionState }: WizardSession) => {
  const { token, userInfo } = getSessionState();
  return token ? userInfo : null;
};

type Phone = string | null | undefined;

/** Records write a number in many ways, and a Russian one with 8 for +7. */
const toDigits = (phone: Phone) =>
  (phone ?? '')
    .replace(/[^+\d]/g, '')
    .replace(/^8(?=\d{10}$)/, '7')
    .replace('+', '');

export const isSamePhone = (one: Phone, other: Phone) => toDigits(one) === toDigits(other);

type AskedOrder = SubjectAndPupil & {
  id: number;
  phone: string;
  /** Who has proven that the phone is his. His record may have another one, or none. */
  clientId?: number;
  madeAt: number;
  /** Its guest has made another one in its place. */
  isReplaced?: boolean;
};

const KEPT = 'unpublishedOrder:';
const DAY = 24 * 60 * 60_000;
/** Whoever comes back later than that has found a teacher, or given up: no other one is to call him. */
const LONGEST = 30 * DAY;

/** The same for the same order, without telling what is in it. */
const nameOf = (sent: OrderParams) => {
  let sum = 0;
  for (const letter of JSON.stringify(sent)) sum = (31 * sum + letter.charCodeAt(0)) % 2 ** 32;
  return KEPT + sum;
};

/** Before a server that has failed is asked again. Each further failure doubles it. */
const PAUSE = 5000;

const isOwn = ({ clientId, phone }: AskedOrder, client: UserInfo) =>
  clientId === client.id || isSamePhone(phone, client.phoneNumber);

const logError = (error: unknown) => emit(AppEvents.LOG_ERROR, error);

type Answer = { isPublished: boolean; refusal?: string };

const publish = async (orderId: number): Promise<Answer> => {
  const { order } = await quietly(() => getOrderMiddleware({ orderId }));
  // Its client may have published it on another device, and closed it since.
  if (order && order.state !== OrderState.New) return { isPublished: order.state === OrderState.InProgress };
  const { permission, comments } = await quietly(() => isOrderReadyToPublishMW({ orderId }));
  if (!permission) return { isPublished: false, refusal: comments };
  await quietly(() => publishOrderMW({ orderId }));
  return { isPublished: true };
};

const asAnswer = (error: unknown): Answer => {
  if (isMissingRecord(error)) return { isPublished: false };
  if (isRefused(error)) return { isPublished: false, refusal: getServerReason(error) };
  throw error;
};

/**
 * An order that was asked for is published as soon as its client is signed in and the server can be reached, whatever has
 * become of the wizard, the page or the session that it was made in. The device remembers it until then.
 */
export const createPublishing = (
  getState: GetCreateOrderState,
  setState: SetCreateOrderState,
  session: WizardSession,
) => {
  /** What the device remembers, or would if it could. */
  const waiting = new Map<string, AskedOrder>();

  const keep = (name: string, order: AskedOrder) => {
    waiting.set(name, order);
    localStorage.set({ [name]: order }).catch(logError);
  };

  const forget = (name: string) => {
    waiting.delete(name);
    localStorage.remove(name).catch(logError);
  };

  const recall = async () => {
    try {
      const names = await localStorage.find((name) => name.startsWith(KEPT));
      const kept = names.length ? await localStorage.get(names) : {};
      for (const [name, value] of Object.entries(kept)) {
        const order = value as AskedOrder | null;
        if (order && Date.now() - order.madeAt > LONGEST) forget(name);
        else if (order) waiting.set(name, order);
      }
    } catch (error) {
      logError(error);
    }
  };

  /** Whoever has an order is a client. His record may say so late, and opens the cabinet where the order stands. */
  const makeClient = ({ roles }: UserInfo) => {
    if (!roles.includes(UserRole.CLIENT)) session.changeUserInfo({ roles: [...roles, UserRole.CLIENT] });
  };

  const show = (orderId: number, outcome: Partial<CreateOrderState>, refusal?: string) => {
    const { createOrderResponse, publishingOrder, errorPublishingOrder } = getState();
    // By now the wizard may be about another order.
    if (createOrderResponse?.order.id !== orderId) return;
    setState({ publishingOrder: false, errorPublishingOrder: null, ...outcome });
    if (refusal === undefined || !(publishingOrder || errorPublishingOrder)) return;
    showToast({ type: 'danger', title: 'Ошибка загрузки', message: refusal, lifespan: 8000 });
  };

  let pause = PAUSE;
  let nextTry: ReturnType<typeof setTimeout> | undefined;

  const tryToPublish = async (name: string, orderId: number) => {
    try {
      const { isPublished, refusal } = await publish(orderId).catch(asAnswer);
      pause = PAUSE;
      show(orderId, { orderPublished: isPublished }, refusal);
      if (refusal !== undefined) return;
      forget(name);
      emit(ClientOrderEvents.EDIT_ORDER, orderId);
    } catch (error) {
      show(orderId, { errorPublishingOrder: toError(error) });
      logError(error);
      clearTimeout(nextTry);
      nextTry = setTimeout(publishWaiting, pause);
      pause *= 2;
    }
  };

  const publishAll = async () => {
    await recall();
    for (const [name, order] of waiting) {
      const client = getClient(session);
      if (!client || !isOwn(order, client)) continue;
      if (order.isReplaced) {
        // Its page, in another tab, doesn't wait with it.
        show(order.id, {});
        continue;
      }
      makeClient(client);
      await tryToPublish(name, order.id);
    }
  };

  let work = Promise.resolve();
  /** One after another, so that none is published twice. */
  const publishWaiting = () => {
    work = work.then(publishAll).catch(logError);
    return work;
  };

  return {
    publishWaiting,

    /** The same order, if it was made before: by a guest who kept his phone after all, or whose page was loaded anew. */
    find: async (sent: OrderParams) => {
      await recall();
      const order = waiting.get(nameOf(sent));
      return order && Date.now() - order.madeAt < DAY ? order.id : undefined;
    },

    /** What was ordered with a phone is his who has proven it. */
    giveTo: (clientId: number, phone: string) => {
      // Another tab may have replaced one since.
      work = work.then(recall).then(() => {
        for (const [name, order] of waiting) if (isSamePhone(order.phone, phone)) keep(name, { ...order, clientId });
      });
    },

    /** Of a guest who has changed his answers or his phone, or began anew on a new page, only the last order counts. */
    add: (id: number, sent: OrderParams, leftId?: number) => {
      const isGuest = !getClient(session);
      for (const [name, order] of waiting) {
        if (isGuest && (order.id === leftId || isAbout(order, sent))) keep(name, { ...order, isReplaced: true });
      }
      const { subjectId, pupilCategoryId, phone } = sent;
      keep(nameOf(sent), { id, subjectId, pupilCategoryId, phone, madeAt: Date.now() });
      publishWaiting();
    },
  };
};

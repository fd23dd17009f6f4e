import { isOrderReadyToPublishMW, publishOrderMW } from '../../../../api';
import { ClientOrderEvents, emit } from '../../../../app/events';
import { lookBeforeFailing, showToast, tellFailedPress } from '../../../../services';
import type { CreateOrderState, GetCreateOrderState, SetCreateOrderState } from '../state';
import { toError } from './load';

/** For what can be done again: when it fails, it is tried once more. */
const tryTwice = <Answer>(call: () => Promise<Answer>) =>
  lookBeforeFailing({ call, mayBeDone: () => false, find: call });

/** No button publishes an order later, so that a single lost call must not end this. */
const publish = async (orderId: number) => {
  const readiness = await tryTwice(() => isOrderReadyToPublishMW({ orderId }));
  if (readiness.permission) await tryTwice(() => publishOrderMW({ orderId }).then(() => true));
  return readiness;
};

/** Publishes orders whose client is signed in, whether or not the wizard is still open, or begun anew. */
export const createPublishing = (getState: GetCreateOrderState, setState: SetCreateOrderState) => {
  /** Orders that are published, or about to be. */
  const publications = new Map<number, Promise<void>>();

  const start = async (orderId: number) => {
    // By now the wizard may be about another order.
    const show = (changes: Partial<CreateOrderState>) => {
      if (getState().createOrderResponse?.order.id === orderId) setState(changes);
    };
    show({ publishingOrder: true, errorPublishingOrder: null });
    try {
      const { permission, comments } = await publish(orderId);
      show({ publishingOrder: false, orderPublished: permission });
      if (!permission) {
        publications.delete(orderId);
        showToast({
          type: 'danger',
          title: 'Ошибка загрузки',
          message: comments,
          key: 'publishOrder',
          lifespan: 8000,
        });
      }
    } catch (error) {
      publications.delete(orderId);
      show({ publishingOrder: false, errorPublishingOrder: toError(error) });
      tellFailedPress(error);
    }
    // Published or not, it stands in the client's list.
    emit(ClientOrderEvents.CREATE_ORDER, orderId);
  };

  /** Once for an order, since its client may have closed it meanwhile; again only after a failure. */
  return (orderId: number) => {
    const publication = publications.get(orderId) ?? start(orderId);
    publications.set(orderId, publication);
    return publication;
  };
};

import { useCreateOrder } from './features/clientOrders/createOrder';
import { useCatalogVideo } from './features/teacherSearch/catalogVideo';
import { useFullTeacher } from './features/teacherSearch/fullTeacher';

/** What the screens read that are open to everybody: a guest waits for no cabinet. They read no other slice but the session. */
export const guestSlices = {
  catalogVideo: useCatalogVideo,
  fullTeacher: useFullTeacher,
  createOrder: useCreateOrder,
};

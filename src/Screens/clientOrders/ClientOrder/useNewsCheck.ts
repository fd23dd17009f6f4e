import { useEffect, useState } from 'react';
import { AppEvents, useEvent } from '../../../app/events';
import { useSelector } from '../../../app/store';

const PERIOD = 60_000;

/** While the app is in front, looks each minute whether anything is new with the order's teachers. */
export const useNewsCheck = (orderId: number) => {
  const [isActive, setIsActive] = useState(true);
  const { orderTeachersLoaded, checkForNews } = useSelector(({ clientOrder }) => ({
    orderTeachersLoaded: clientOrder.state.orderTeachersLoaded,
    checkForNews: clientOrder.orderTeachersControls.checkForNews,
  }));
  useEvent(AppEvents.FOREGROUND_STATE, () => setIsActive(true));
  useEvent(AppEvents.BACKGROUND_STATE, () => setIsActive(false));

  useEffect(() => {
    if (!isActive || !orderTeachersLoaded) return;
    const timer = setInterval(() => checkForNews(orderId), PERIOD);
    return () => clearInterval(timer);
  }, [isActive, orderTeachersLoaded, orderId, checkForNews]);
};

import { useState } from 'react';
import type { OrderAndTeacher } from '../../api';
import { useSelector } from '../../app/store';
import { ignoreSecondPress } from '../../ui';

/** What the client does with a teacher of the open order, for the one button that is busy with it. */
export const useTeacherAction = (teacherId: number) => {
  const orderId = useSelector(({ clientOrder }) => clientOrder.state.orderId);
  const [isBusy, setIsBusy] = useState(false);
  const run = async (action: (ids: OrderAndTeacher) => Promise<void>) => {
    if (!orderId) return;
    setIsBusy(true);
    await action({ teacherId, orderId });
    setIsBusy(false);
    // His phone number may have taken the button's place.
    ignoreSecondPress();
  };
  return { isBusy, run };
};

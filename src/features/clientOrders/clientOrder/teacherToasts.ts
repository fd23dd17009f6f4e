import type { OrderRelatedTeacher } from '../../../api';
import { getNumEnding } from '../../../orderParams';
import { showToast } from '../../../services';

const LIFESPAN = 3000;

type Change = {
  oldTeachers: readonly OrderRelatedTeacher[];
  newTeachers: readonly OrderRelatedTeacher[];
  onPressToast: () => void;
};

const getResponsesToast = (count: number) => {
  if (count === 1) return { title: 'Новый отклик', message: 'У вас новый отклик' };
  const adjective = getNumEnding(count, ['новый', 'новых', 'новых']);
  const noun = getNumEnding(count, ['отклик', 'отклика', 'откликов']);
  return { title: 'Новые отклики', message: `У вас ${count} ${adjective} ${noun}` };
};

/** Tells who has exchanged contacts with the client or responded since the older list. */
export const showOrderTeachersToasts = ({ oldTeachers, newTeachers, onPressToast }: Change) => {
  const before = new Map(oldTeachers.map(({ id, orderData }) => [id, orderData]));
  const common = { type: 'info', lifespan: LIFESPAN, onPress: onPressToast } as const;

  const isNewlyAppointed = ({ id, orderData }: OrderRelatedTeacher) =>
    orderData.isAppointed && !before.get(id)?.isAppointed;
  const hasNewlyResponded = ({ id, orderData }: OrderRelatedTeacher) =>
    orderData.isRequested && !before.get(id)?.isRequested;

  for (const { cellPhone, fullName } of newTeachers.filter(isNewlyAppointed)) {
    showToast({ ...common, title: 'Контакт репетитора', message: `${cellPhone} ${fullName}` });
  }
  const responses = newTeachers.filter((teacher) => !isNewlyAppointed(teacher) && hasNewlyResponded(teacher)).length;
  if (responses) showToast({ ...common, ...getResponsesToast(responses), key: 'requestedTeachersToast' });
};

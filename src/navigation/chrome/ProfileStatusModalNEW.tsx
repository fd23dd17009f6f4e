import type { ProfileStatusItem } from '../../api';
import { AppEvents, emit } from '../../app/events';
import { useSelector } from '../../app/store';
import { selectProfileStatus } from '../../features/teacherProfile/profileStatus';
import { ProfileStatusModal } from '../../widgets/ProfileStatusModal';

/** The state of the teacher's profile. A row leads where a push message with its action would. */
export const ProfileStatusModalNEW = () => {
  const { controls, ...status } = useSelector(selectProfileStatus);
  const follow = (item?: ProfileStatusItem | null) => () => {
    if (!item?.action) return;
    controls.toggleModal();
    emit(AppEvents.EXTERNAL_ACTION, { ...item, action: item.action });
  };
  return (
    <ProfileStatusModal
      {...status}
      onToggleModal={controls.toggleModal}
      onPressProfileState={follow(status.profileState)}
      onPressVerificationState={follow(status.verificationState)}
      onPressPayoutCardState={follow(status.payoutCardState)}
      onPressOrderState={follow(status.ordersState)}
    />
  );
};

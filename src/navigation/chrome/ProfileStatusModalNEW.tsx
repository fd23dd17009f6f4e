import type { ProfileStatusItem } from '../../api';
import { AppEvents, emit } from '../../app/events';
import { useIsFocused } from '../../app/navigation';
import { useSelector } from '../../app/store';
import { selectProfileStatus } from '../../features/teacherProfile/profileStatus';
import { ProfileStatusModal } from '../../widgets/ProfileStatusModal';

/**
 * The state of the teacher's profile. A row leads where a push message with its action would. Nobody is interrupted on
 * a screen above the cabinet, such as the profile's editor: it waits until he is back.
 */
export const ProfileStatusModalNEW = () => {
  const { controls, ...status } = useSelector(selectProfileStatus);
  const isFocused = useIsFocused();
  const follow = (item?: ProfileStatusItem | null) => () => {
    if (!item?.action) return;
    controls.toggleModal();
    emit(AppEvents.EXTERNAL_ACTION, { ...item, action: item.action });
  };
  return (
    <ProfileStatusModal
      {...status}
      modalVisibility={status.modalVisibility && isFocused}
      onToggleModal={controls.toggleModal}
      onPressProfileState={follow(status.profileState)}
      onPressVerificationState={follow(status.verificationState)}
      onPressPayoutCardState={follow(status.payoutCardState)}
      onPressOrderState={follow(status.ordersState)}
    />
  );
};

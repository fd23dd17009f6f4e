import { useSelector } from '../../app/store';
import { selectProfileStatusButton } from '../../features/teacherProfile/profileStatus';
import { ProfileStatusNavBarButton } from './ProfileStatusNavBarButton';

/** Leads a teacher to what his profile still lacks. */
export const ProfileStatusIndicatorNEW = () => {
  const { loading, alertLevel, visibility, toggleModal } = useSelector(selectProfileStatusButton);
  return visibility && <ProfileStatusNavBarButton loading={loading} alertLevel={alertLevel} onPress={toggleModal} />;
};

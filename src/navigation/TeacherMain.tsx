import { useEffect } from 'react';
import type { InnerScreen, Screens } from '../app/navigation';
import { useSelector } from '../app/store';
import { UserRole } from '../enums';
import { ProfileStatusModalNEW } from './chrome/ProfileStatusModalNEW';
import { createRoleMain } from './createRoleMain';
import { teacherTabs } from './routes';

declare module '../app/navigation' {
  interface RouteParams {
    Teacher: InnerScreen<
      | Screens.Orders
      | Screens.Pupils
      | Screens.Schedule
      | Screens.MyInfo
      | Screens.Funds
      | Screens.VideoPresentation
      | Screens.SettingsForTeacher
      | Screens.Verification
      | Screens.KnowledgeBase
    >;
  }
}

const Cabinet = createRoleMain(UserRole.TEACHER, teacherTabs);

const TeacherMain = () => {
  const isCurrent = useSelector(({ session }) => session.state.currentRole !== UserRole.CLIENT);
  const { initialize, reset } = useSelector(({ profileStatus }) => profileStatus.controls);
  // It lies on beneath the client's cabinet, where nobody asks for the teacher's profile.
  useEffect(() => {
    if (!isCurrent) return;
    initialize();
    return reset;
  }, [isCurrent, initialize, reset]);
  return (
    <>
      <Cabinet />
      <ProfileStatusModalNEW />
    </>
  );
};

export default TeacherMain;

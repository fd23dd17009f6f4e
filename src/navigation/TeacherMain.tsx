import { useEffect, useState } from 'react';
import { type InnerScreen, type Screens, useIsFocused } from '../app/navigation';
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
  const isFocused = useIsFocused();
  const [wasSeen, setWasSeen] = useState(isFocused);
  if (isFocused && !wasSeen) setWasSeen(true);
  // It lies on beneath the client's cabinet, where nobody asks for the teacher's profile. And beneath an editor that was
  // opened by its address: what is missing there is asked once he has left it.
  useEffect(() => {
    if (!isCurrent || !wasSeen) return;
    initialize();
    return reset;
  }, [isCurrent, wasSeen, initialize, reset]);
  return (
    <>
      <Cabinet />
      <ProfileStatusModalNEW />
    </>
  );
};

export default TeacherMain;

import { useEffect } from 'react';
import { type Screens, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectFullTeacher } from '../../../features/teacherSearch/fullTeacher';
import { TeacherInfoUI } from '../../../widgets/TeacherInfoUI';

declare module '../../../app/navigation' {
  interface RouteParams {
    TeacherInfo: { id: number; orderId?: number };
  }
}

/** A teacher's profile, open to everybody who has its address. */
const TeacherInfo = () => {
  const params = useParams<Screens.TeacherInfo>();
  // From a web address both come as text.
  const teacherId = Number(params.id);
  const orderId = params.orderId ? Number(params.orderId) : undefined;
  const { teacher, loading, error, controls } = useSelector(selectFullTeacher);
  useEffect(() => controls.initialize({ teacherId, orderId }), [teacherId, orderId, controls]);
  const retry = () => controls.reload({ teacherId, orderId });
  return <TeacherInfoUI loading={loading} teacher={teacher} error={error} onRetry={retry} />;
};

export default TeacherInfo;

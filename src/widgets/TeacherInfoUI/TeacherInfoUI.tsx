import { type ComponentType, useCallback, useEffect } from 'react';
import type { TeacherFull } from '../../api';
import { AvatarVideoEvents, emit } from '../../app/events';
import { useFocusEffect } from '../../app/navigation';
import { EmptyView, Spinner } from '../../ui';
import { LoadingOrError } from '../LoadingOrError';
import { TeacherInfo } from '../TeacherInfo';

type TeacherInfoUIProps = {
  loading: boolean;
  teacher?: TeacherFull | null;
  actionButtons?: ComponentType;
  /** Given when the load has failed. */
  onRetry?: () => void;
};

const VIDEO_ID_PREFIX = 'teacherInfo';

/** So long a person looks around before the teacher begins to speak. */
const PLAY_DELAY = 2000;

/** Names no video: all stop. */
const stopVideos = () => emit(AvatarVideoEvents.PLAY, 'none');

const unavailable = 'Анкета репетитора недоступна';

/** The body of every screen that shows a teacher's profile. */
export const TeacherInfoUI = ({ loading, teacher, actionButtons: ActionButtons, onRetry }: TeacherInfoUIProps) => {
  const shownId = loading ? undefined : teacher?.id;
  useEffect(() => {
    if (shownId === undefined) return;
    const timer = setTimeout(() => emit(AvatarVideoEvents.PLAY, `${VIDEO_ID_PREFIX}${shownId}`), PLAY_DELAY);
    // A closed screen has nothing to play, but would stop the video of the list that a person has come back to.
    return () => clearTimeout(timer);
  }, [shownId]);

  // Nobody should hear a teacher whom another screen covers.
  useFocusEffect(useCallback(() => stopVideos, []));

  if (loading) return <Spinner style={{ flex: 1 }} />;
  if (!teacher && onRetry) return <LoadingOrError loading={false} error errorMessage={unavailable} onRetry={onRetry} />;
  if (!teacher) return <EmptyView text={unavailable} />;
  return (
    <TeacherInfo
      key={teacher.id}
      teacher={teacher}
      videoIdPrefix={VIDEO_ID_PREFIX}
      actionButtons={ActionButtons && <ActionButtons />}
    />
  );
};

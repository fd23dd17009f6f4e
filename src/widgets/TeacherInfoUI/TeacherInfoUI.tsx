import { type ComponentType, useEffect } from 'react';
import type { TeacherFull } from '../../api';
import { AvatarVideoEvents, emit } from '../../app/events';
import { Spinner } from '../../ui';
import { useSilenceOnLeave } from '../Avatar';
import { NoSuchRecord } from '../NoSuchRecord';
import { RecordFailure } from '../RecordFailure';
import { TeacherInfo } from '../TeacherInfo';

type TeacherInfoUIProps = {
  loading: boolean;
  teacher?: TeacherFull | null;
  actionButtons?: ComponentType;
  /** What the load has ended with, if it failed. */
  error?: unknown;
  onRetry: () => void;
};

const VIDEO_ID_PREFIX = 'teacherInfo';

/** In milliseconds: then the teacher's video starts by itself. */
const PLAY_DELAY = 2000;

const unavailable = 'Анкета репетитора недоступна';

/** The body of every screen that shows a teacher's profile. */
export const TeacherInfoUI = ({
  loading,
  teacher,
  actionButtons: ActionButtons,
  error,
  onRetry,
}: TeacherInfoUIProps) => {
  const shownId = loading ? undefined : teacher?.id;
  useEffect(() => {
    if (shownId === undefined) return;
    // Not cleared when the screen closes: calling a video that is gone stops the one that plays beneath.
    setTimeout(() => emit(AvatarVideoEvents.PLAY, `${VIDEO_ID_PREFIX}${shownId}`), PLAY_DELAY);
  }, [shownId]);

  useSilenceOnLeave();

  if (loading) return <Spinner style={{ flex: 1 }} />;
  if (!teacher && error) return <RecordFailure error={error} message={unavailable} onRetry={onRetry} />;
  if (!teacher) return <NoSuchRecord message={unavailable} />;
  return (
    <TeacherInfo
      key={teacher.id}
      teacher={teacher}
      videoIdPrefix={VIDEO_ID_PREFIX}
      actionButtons={ActionButtons && <ActionButtons />}
    />
  );
};

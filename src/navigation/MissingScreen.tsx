import { useEffect } from 'react';
import { restart } from '../platform/restart';
import { LoadFailure } from '../widgets/LoadFailure';

/**
 * Stands for a screen whose script did not come: the connection was lost, or a newer version of the page has replaced
 * the script.
 */
export const MissingScreen = ({ onLeave }: { onLeave: () => void }) => {
  useEffect(() => onLeave, [onLeave]);
  return <LoadFailure message="Ошибка при загрузке страницы" onRetry={restart} />;
};

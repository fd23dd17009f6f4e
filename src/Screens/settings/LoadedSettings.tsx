import { type ReactNode, useEffect, useState } from 'react';
import { useSelector } from '../../app/store';
import { selectSettingsLoading } from '../../features/settings/settings';
import { Spinner } from '../../ui';
import { LoadFailure } from '../../widgets/LoadFailure';

/**
 * Reads the settings when a screen opens, and shows its content with nothing older. They are read again when the user
 * comes back: from another tab, or from the messenger's bot, which alone changes his subscription to it.
 */
export const LoadedSettings = ({ children }: { children: ReactNode }) => {
  const { requestSettings, loadingError, controls } = useSelector(selectSettingsLoading);
  const [isAsked, setIsAsked] = useState(false);
  useEffect(() => {
    setIsAsked(true);
    return controls.initialize();
  }, [controls]);

  if (!isAsked || requestSettings) return <Spinner style={{ flex: 1 }} />;
  if (loadingError) {
    return <LoadFailure message="Ошибка при загрузке настроек" onRetry={controls.getSettings} />;
  }
  return children;
};

import type { ReactNode } from 'react';
import { ResultView } from '../../widgets/ResultView';

type SettingsResultViewProps = { type?: 'success' | 'error'; onClose: () => void; children: ReactNode };

/** How a change has ended, in place of its form. */
export const SettingsResultView = ({ type = 'success', onClose, children }: SettingsResultViewProps) => (
  <ResultView
    type={type}
    title={type === 'success' ? 'Супер!' : 'Упс!'}
    message={children}
    buttonTitle="Закрыть"
    onButtonPress={onClose}
    containerStyle={{ paddingVertical: 0 }}
  />
);

import type { ReactNode } from 'react';
import { Dialog } from '../../../widgets/Dialog';

type ClientLessonHomeTaskProps = { visible: boolean; onRequestClose: () => void; children: ReactNode };

export const ClientLessonHomeTask = ({ children, ...dialog }: ClientLessonHomeTaskProps) => (
  <Dialog {...dialog} title="Домашнее задание" width={450} scrollable contentContainerStyle={{ gap: 20 }}>
    {children}
  </Dialog>
);

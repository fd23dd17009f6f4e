import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Dialog } from '../../widgets/Dialog';

type SettingsModalProps = {
  visible: boolean;
  onRequestClose: () => void;
  headingTitle: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The frame of every dialog of the settings. What it holds begins anew each time it opens. */
export const SettingsModal = ({ headingTitle, ...props }: SettingsModalProps) => (
  <Dialog {...props} title={headingTitle} width={500} scrollable />
);

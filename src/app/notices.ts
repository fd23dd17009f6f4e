import type { ReactNode } from 'react';

/** How any part of the app speaks to the user. The hosts in the root tree bind these calls while they are drawn. */

export type ToastOptions = {
  type?: 'info' | 'success' | 'warning' | 'danger';
  title: string;
  message?: string;
  /** Replaces the type's own icon. */
  icon?: string;
  onPress?: () => void;
  /** A toast with the key of a shown one takes its place. */
  key?: string;
  /** Milliseconds; without it the toast stays until it is closed. */
  lifespan?: number;
};

export type AlertAction = { title: string; onPress?: () => void; type?: 'default' | 'cancel' };

export type AlertOptions = {
  title?: string;
  message?: string;
  children?: ReactNode;
  actions?: AlertAction[];
  /** The dialog has left the screen, whichever way it was closed. */
  onClose?: () => void;
};

type ToastCalls = { showToast: (options: ToastOptions) => void; deleteToast: (key: string) => void };

const unboundToasts: ToastCalls = {
  showToast: () => console.error('showToast not available'),
  deleteToast: () => console.error('deleteToast not available'),
};

export let { showToast, deleteToast } = unboundToasts;

/** Absent while no alert can be drawn. */
export let showAlert: ((options: AlertOptions) => void) | undefined;

let farewell: ToastOptions | undefined;

/** Tells why somebody was signed out. The hosts of now go with him: the next ones show it. */
export const showToastAfterSignOut = (options: ToastOptions) => {
  farewell = options;
};

/** Takes away the questions of a page that is no longer on top: over another one they have no right answer. */
export let dismissQuestions = () => {};

export const bindToasts = (calls: ToastCalls = unboundToasts) => {
  ({ showToast, deleteToast } = calls);
  if (!farewell || calls === unboundToasts) return;
  showToast(farewell);
  farewell = undefined;
};

export const bindAlerts = (show?: typeof showAlert, dismiss = () => {}) => {
  showAlert = show;
  dismissQuestions = dismiss;
};

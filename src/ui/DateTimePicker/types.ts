import type { Moment, PickerMode } from './moments';

/** How the system's dialog looks on Android. */
export const DateTimePickerDisplayType = {
  Spinner: 'spinner',
  CalendarAndroid: 'calendar',
  Clock_android: 'clock',
} as const;

export type PickerProps = {
  isOpen: boolean;
  mode: PickerMode;
  /** What the picker shows and reports. */
  value: Moment;
  minimum?: Moment;
  maximum?: Moment;
  minuteInterval?: 1 | 2 | 3 | 4 | 5 | 6 | 10 | 12 | 15 | 20 | 30;
  displayType: (typeof DateTimePickerDisplayType)[keyof typeof DateTimePickerDisplayType];
  /** A wheel or a calendar has been moved; nothing is chosen yet. */
  onMove: (value: Moment) => void;
  onChoose: (value: Moment) => void;
  onClose: () => void;
  'aria-label': string;
};

export type { ScheduleDay, ScheduleEvent, SchedulePage } from './pages';
export { useSchedule } from './schedule';
export { selectEditEvent, selectSchedule, selectSwitchTableMode } from './selectors';

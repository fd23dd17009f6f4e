import type { Slices } from '../../../app/store';
import { isStored } from './state';

export const selectEditLesson = ({ editLesson: { state, controls } }: Slices) => ({
  ...state,
  /** The lesson as the server has it; a new one isn't there yet. */
  storedLesson: isStored(state.lesson) ? state.lesson : undefined,
  controls,
});

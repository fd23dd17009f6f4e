/*
 * Flattens the slice's state and puts its controls beside it.
 */
import type { Slices } from '../../../app/store';

export const selectFullTeacher = ({ fullTeacher: { state, controls } }: Slices) => ({
  teacher: state.teacher,
  loading: state.loading,
  error: state.error,
  controls,
});

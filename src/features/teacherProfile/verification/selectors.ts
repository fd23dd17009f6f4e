import type { Slices } from '../../../app/store';

export const selectVerification = ({ verification: { state, controls } }: Slices) => ({ ...state, controls });

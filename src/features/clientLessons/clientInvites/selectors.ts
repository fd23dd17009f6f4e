import type { Slices } from '../../../app/store';

export const selectClientInvites = ({ clientInvites: { state, controls } }: Slices) => ({
  ...state,
  clientInvitesControls: controls,
});

/*
 * Picks the sound and speed that all avatars share, with the controls that change them.
 */
import type { Slices } from '../../app/store';

export const selectCatalog = ({ catalogVideo }: Slices) => catalogVideo.controls;

export const selectAvatar = (slices: Slices) => {
  const { mute, videoSpeed } = slices.catalogVideo.state;
  return { mute, videoSpeed, controls: selectCatalog(slices) };
};

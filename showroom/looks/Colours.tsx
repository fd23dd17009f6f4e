/*
 * Draws a swatch for each entry of the palette, so that a colour added to the theme shows up here
 * by itself.
 */
import { Palette } from '../../src/app/theme';
import { Box } from '../../src/ui';
import type { States } from '../exhibit';

export const size = { width: 100 };

/**
 * An entry is either a colour string or a function giving one; functions are called once, when the
 * module loads.
 */
export const states: States = Object.fromEntries(
  Object.entries(Palette).map(([name, colour]) => [
    name,
    <Box key={name} backgroundColor={typeof colour === 'string' ? colour : colour()} borderRadius={6} height={35} />,
  ]),
);

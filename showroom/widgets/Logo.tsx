/*
 * Shows the logo at its default size and enlarged.
 */
import { Logo } from '../../src/widgets/Logo';
import type { States } from '../exhibit';

export const states: States = { usual: <Logo />, large: <Logo fontSize={34} /> };

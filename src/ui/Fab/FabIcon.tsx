/*
 * Draws a white icon of size 30 for the inside of a floating button.
 */
import { Palette } from '../../app/theme';
import { Icon } from '../Icon';

export const FabIcon = ({ path }: { path: string }) => <Icon path={path} size={30} color={Palette.White()} />;

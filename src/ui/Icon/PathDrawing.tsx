/*
 * Draws one path through `react-native-svg`, scaled from a 24 by 24 grid to `side`.
 */
import { Path, Svg } from 'react-native-svg';

export type PathDrawingProps = { path: string; side: number; fill: string };

export const PathDrawing = ({ path, side, fill }: PathDrawingProps) => (
  <Svg width={side} height={side} viewBox="0 0 24 24">
    <Path d={path} fill={fill} />
  </Svg>
);

export type PathDrawingProps = { path: string; side: number; fill: string };

/** The browser draws paths itself. `display: block` keeps the line height of the surrounding text out of it. */
export const PathDrawing = ({ path, side, fill }: PathDrawingProps) => (
  <svg width={side} height={side} viewBox="0 0 24 24" style={{ display: 'block', flexShrink: 0 }} aria-hidden="true">
    <path d={path} fill={fill} />
  </svg>
);

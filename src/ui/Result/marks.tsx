import { Palette } from '../../app/theme';
import { circle } from './circle';
import { Drawing, Stroke } from './drawing';

type MarkProps = {
  radius?: number;
  strokeWidth?: number;
  /** How long the circle is drawn; the lines in it take parts of this time. */
  duration?: number;
  color?: string;
  /** Before the circle starts. */
  delay?: number;
};

/** Ends in parts of the drawing's side; `after` the start of the circle in ms; `time` in parts of its duration. */
type Line = { from: [number, number]; to: [number, number]; after: number; time: number };

const Mark = ({
  lines,
  radius = 40,
  strokeWidth = 10,
  duration = 500,
  defaultColor,
  color,
  delay = 0,
}: MarkProps & { lines: Line[]; defaultColor: string }) => {
  const grid = 2 * (radius + strokeWidth);
  const stroke = { width: strokeWidth, color: color ?? defaultColor, share: 1, easing: 'ease-out' } as const;
  return (
    <Drawing grid={grid} side={2 * radius} opacity={color ? 1 : 0.8}>
      <Stroke {...stroke} {...circle(grid, radius)} duration={duration} delay={delay} />
      {lines.map(({ from: [x1, y1], to: [x2, y2], after, time }) => (
        <Stroke
          {...stroke}
          key={after}
          path={`M ${x1 * grid} ${y1 * grid} L ${x2 * grid} ${y2 * grid}`}
          length={Math.hypot(x2 - x1, y2 - y1) * grid}
          duration={time * duration}
          delay={delay + after}
        />
      ))}
    </Drawing>
  );
};

const check: Line[] = [
  { from: [0.35, 0.5], to: [0.456, 0.606], after: 350, time: 0.3 },
  { from: [0.465, 0.597], to: [0.648, 0.414], after: 450, time: 0.2 },
];
const cross: Line[] = [
  { from: [0.394, 0.394], to: [0.606, 0.606], after: 400, time: 0.3 },
  { from: [0.606, 0.394], to: [0.394, 0.606], after: 600, time: 0.3 },
];

/** A circle with a check mark, drawn stroke by stroke once it is shown. */
export const Success = (props: MarkProps) => <Mark {...props} lines={check} defaultColor={Palette.Success()} />;

/** A circle with a cross, drawn stroke by stroke once it is shown. */
export const Failure = (props: MarkProps) => <Mark {...props} lines={cross} defaultColor={Palette.Warning()} />;

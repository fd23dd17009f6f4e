import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { type FontStyleName, Palette } from '../../app/theme';
import { Text } from '../Text';
import { circle } from './circle';
import { Drawing, Stroke } from './drawing';
import type { StrokeProps } from './drawing.types';

type ProgressProps = {
  /** From 0 to 100. */
  percentage?: number;
  radius?: number;
  strokeWidth?: number;
  /** The share of a full circle that 100 per cent take. */
  length?: number;
  /** Degrees clockwise from the rightmost point to where the ring starts. */
  rotation?: number;
  color?: string;
  scaleColor?: string;
  strokeLinecap?: StrokeProps['linecap'];
  /** How long the ring moves to a new percentage. */
  duration?: number;
  showPercentage?: boolean;
  fontSize?: number;
  fontStyle?: FontStyleName;
  textStyle?: StyleProp<TextStyle>;
  /** What makes progress, for screen readers. */
  'aria-label'?: string;
};

/** A ring that fills to a percentage. */
export const Progress = ({
  percentage = 0,
  radius = 40,
  strokeWidth = 10,
  length = 1,
  rotation = 90,
  color = Palette.Success(0.8),
  scaleColor = Palette.Gray240(),
  strokeLinecap,
  duration = 50,
  showPercentage = true,
  fontSize = 16,
  fontStyle,
  textStyle,
  'aria-label': label = 'Выполнено',
}: ProgressProps) => {
  const grid = 2 * (radius + strokeWidth);
  const ring = { ...circle(grid, radius), width: strokeWidth, linecap: strokeLinecap };
  const rounded = Math.round(percentage);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={rounded}
      style={[styles.square, { width: 2 * radius, height: 2 * radius }]}
    >
      <View style={[StyleSheet.absoluteFill, { transform: [{ rotate: `${rotation}deg` }] }]}>
        <Drawing grid={grid} side={2 * radius}>
          <Stroke {...ring} color={scaleColor} share={length} />
          <Stroke {...ring} color={color} share={(length * percentage) / 100} duration={duration} />
        </Drawing>
      </View>
      {showPercentage && (
        <Text color={color} fontSize={fontSize} fontStyle={fontStyle} style={textStyle}>
          {rounded}%
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({ square: { alignItems: 'center', justifyContent: 'center' } });

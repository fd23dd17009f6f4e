import { Platform, type ViewStyle } from 'react-native';

export type GradientShape = {
  colors: readonly string[];
  /** Where each colour stands, from 0 to 1; evenly spread when left out. */
  locations?: readonly number[];
  /** Without it the colours run from the top edge to the bottom edge. */
  useAngle?: boolean;
  /** Degrees clockwise from "upwards". */
  angle?: number;
  /** The point that the middle of the colours runs through, in parts of the width and height. */
  angleCenter?: { x: number; y: number };
};

const middle = { x: 0.5, y: 0.5 };
const percent = (part: number) => `${Number((part * 100).toFixed(2))}%`;

/**
 * An off-centre gradient is one of twice the view's size, of which the view shows the right cut; its colours are
 * squeezed into the middle half, so that they take as much room as those of a centred one.
 */
export const gradientStyle = ({ colors, locations, useAngle, angle = 45, angleCenter }: GradientShape): ViewStyle => {
  const centre = (useAngle && angleCenter) || middle;
  const isCentred = centre.x === middle.x && centre.y === middle.y;
  const stops = colors.map((color, index) => {
    const at = locations?.[index] ?? (colors.length > 1 ? index / (colors.length - 1) : 0);
    return `${color} ${percent(isCentred ? at : 0.25 + at / 2)}`;
  });
  const image = `linear-gradient(${useAngle ? angle : 180}deg, ${stops.join(', ')})`;
  const size = isCentred ? '100% 100%' : '200% 200%';
  const position = `${percent(1 - centre.x)} ${percent(1 - centre.y)}`;
  const browserStyle: object = { backgroundImage: image, backgroundSize: size, backgroundPosition: position };
  return Platform.OS === 'web'
    ? browserStyle
    : {
        experimental_backgroundImage: image,
        experimental_backgroundSize: size,
        experimental_backgroundPosition: position,
      };
};

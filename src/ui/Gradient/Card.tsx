/*
 * Draws a padded, rounded gradient whose angle and centre callers can't change, while their
 * `style` wins.
 */
import { Palette, uiProperties } from '../../app/theme';
import { Gradient, type GradientProps } from './Gradient';

type CardProps = Omit<GradientProps, 'colors'> & { colors?: readonly string[] };

/**
 * Off the middle, so `gradientStyle` draws the image at twice the size and places it at 70% 50%.
 */
const centre = { x: 0.3, y: 0.5 };
const softGray = [Palette.Gray240(0.95), Palette.Gray240(0.4)];

export const Card = ({ colors = softGray, style, ...props }: CardProps) => (
  <Gradient
    {...props}
    useAngle
    angle={-18}
    angleCenter={centre}
    colors={colors}
    style={[{ borderRadius: uiProperties.roundness.card, padding: 20 }, style]}
  />
);

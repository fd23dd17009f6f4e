/*
 * Shows the platform's activity indicator, large and in the primary colour by default; a given
 * `aria-label` replaces its own.
 */
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { Palette } from '../../app/theme';

export const Spinner = ({ color = Palette.Primary(), size = 'large', ...props }: ActivityIndicatorProps) => (
  <ActivityIndicator aria-label="Загрузка" {...props} color={color} size={size} />
);

import type { ReactNode, Ref } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

export type BoxProps = ViewStyle & {
  children?: ReactNode;
  /** How many boxes of this width stand beside each other: 3 is a third of the row. */
  size?: number;
  role?: ViewProps['role'];
  'aria-label'?: string;
  onLayout?: ViewProps['onLayout'];
  ref?: Ref<View>;
};

/** A view whose props are its style. */
export const Box = ({
  children,
  size,
  role,
  'aria-label': label,
  onLayout,
  ref,
  pointerEvents,
  ...style
}: BoxProps) => (
  <View
    ref={ref}
    role={role}
    aria-label={label}
    onLayout={onLayout}
    pointerEvents={pointerEvents}
    style={size ? { ...style, width: `${100 / size}%` } : style}
  >
    {children}
  </View>
);

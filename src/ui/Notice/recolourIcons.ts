import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { Icon, type IconProps } from '../Icon';

type WithChildren = { children?: ReactNode };

/** Gives every icon among the children a colour; one that an icon's own style names stays. */
export const recolourIcons = (children: ReactNode, color: string): ReactNode =>
  Children.map(children, (child) => {
    if (!isValidElement<WithChildren>(child)) return child;
    if (isValidElement<IconProps>(child) && child.type === Icon) {
      const { size = 26, style } = child.props;
      return cloneElement(child, { style: [{ color, fontSize: size }, style] });
    }
    const { children: inner } = child.props;
    return inner === undefined || typeof inner === 'function'
      ? child
      : cloneElement(child, undefined, recolourIcons(inner, color));
  });

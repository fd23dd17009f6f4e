import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { Icon, type IconProps } from '../Icon';

const recolour = (node: ReactNode, color: string): ReactNode => {
  if (!isValidElement<{ children?: ReactNode }>(node)) return node;
  if (isValidElement<IconProps>(node) && node.type === Icon) {
    const { size = 26, style } = node.props;
    return cloneElement(node, { style: [{ color, fontSize: size }, style] });
  }
  const { children } = node.props;
  return children === undefined ? node : cloneElement(node, undefined, recolourIcons(children, color));
};

/**
 * Gives every icon among the children a colour, unless the icon's own style names one. A single child stays a single
 * child: buttons and checkboxes look whether theirs is a text.
 */
export const recolourIcons = (children: ReactNode, color: string): ReactNode =>
  Array.isArray(children) ? Children.map(children, (child) => recolour(child, color)) : recolour(children, color);

import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { Text, type TextProps } from './Text';

const holdsBareText = (node: ReactNode): boolean =>
  Children.toArray(node).some((child) =>
    isValidElement<{ children?: ReactNode }>(child)
      ? child.type === Fragment && holdsBareText(child.props.children)
      : typeof child !== 'object',
  );

/**
 * For components that take a text or any other content: only the text gets the given look. `Всего ({count})` is text as
 * well, though it arrives in pieces; outside of a `Text` any piece of it would end the app on phones.
 */
export const TextOrNode = ({ children, ...look }: TextProps) =>
  holdsBareText(children) ? <Text {...look}>{children}</Text> : children;

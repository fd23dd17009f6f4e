import type { ComponentProps } from 'react';
import { Text } from '../../../ui';

type TextProps = ComponentProps<typeof Text>;

/** Above a question. */
export const Heading = (props: TextProps) => (
  <Text
    role="heading"
    fontStyle="medium"
    fontSize={18}
    lineHeight={22}
    {...props}
    style={[{ marginBottom: 10 }, props.style]}
  />
);

export const Paragraph = (props: TextProps) => (
  <Text appearance="secondary" lineHeight={25} {...props} style={[{ marginBottom: 10 }, props.style]} />
);

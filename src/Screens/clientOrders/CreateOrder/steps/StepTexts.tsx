import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';
import { mediaQueries } from '../../../../app/theme';
import { type StyleSets, Text, useMediaQuery } from '../../../../ui';

type StepTextProps = { children: ReactNode };

/** The question of a step. */
export const StepHeading = ({ children }: StepTextProps) => (
  <Text role="heading" fontStyle="medium" style={useMediaQuery(mediaQueries).select(headingStyles)}>
    {children}
  </Text>
);

/** A remark to the question. */
export const StepSubheading = ({ children }: StepTextProps) => (
  <Text appearance="secondary" lineHeight={25} style={useMediaQuery(mediaQueries).select(subheadingStyles)}>
    {children}
  </Text>
);

const headingStyles: StyleSets<TextStyle> = {
  mobile: { fontSize: 26, marginBottom: 20 },
  desktop: { fontSize: 35, marginBottom: 30 },
};

const subheadingStyles: StyleSets<TextStyle> = {
  mobile: { marginBottom: 20 },
  desktop: { marginBottom: 30 },
};

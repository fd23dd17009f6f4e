/*
 * Puts a heading above its children at an even distance, with larger type on a desktop; the
 * content brings its own layout and state.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { mediaQueries } from '../../../app/theme';
import { Text, useMediaQuery } from '../../../ui';

/** A part of the profile under its title. */
export const Section = ({ title, children }: { title: string; children: ReactNode }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <View style={{ gap: 15 }}>
      <Text role="heading" fontStyle="medium" fontSize={desktop ? 21 : 18}>
        {title}
      </Text>
      {children}
    </View>
  );
};

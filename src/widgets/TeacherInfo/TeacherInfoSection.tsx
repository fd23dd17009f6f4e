/*
 * Gives the parts of a profile a common look: TeacherInfoSection adds the vertical space and the
 * line below, TeacherInfoSectionHeader the heading, sized by the width of the window. They are
 * independent; a section places the header as its first child.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { mediaQueries, Palette } from '../../app/theme';
import { type StyleSets, Text, useMediaQuery } from '../../ui';

/** The frame of each part of a teacher's profile. */
export const TeacherInfoSection = ({ children }: { children: ReactNode }) => (
  <View style={styles.section}>{children}</View>
);

export const TeacherInfoSectionHeader = ({ children }: { children: string }) => (
  <Text role="heading" fontStyle="medium" style={useMediaQuery(mediaQueries).select(headerStyles)}>
    {children}
  </Text>
);

/**
 * Declared below the component that uses it, which works because it is read only when a header
 * renders, after the module has loaded.
 */
const headerStyles: StyleSets<TextStyle> = {
  mobile: { fontSize: 22, marginBottom: 20 },
  desktop: { fontSize: 25, marginBottom: 25 },
};

const styles = StyleSheet.create({
  section: { paddingVertical: 30, borderBottomWidth: 1, borderBottomColor: Palette.Gray240() },
});

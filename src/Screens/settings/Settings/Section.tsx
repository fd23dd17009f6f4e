/*
 * Draws one collapsible part of the settings: a header with a title and a one-line subtitle, and a
 * body below. Whether it is open is decided outside, as `expanded` and `onExpand` pass through to
 * Collapsible untouched.
 */
import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../../app/theme';
import { Collapsible, CollapsibleHeader, Text } from '../../../ui';

type SectionProps = Pick<ComponentProps<typeof Collapsible>, 'expanded' | 'onExpand'> & {
  title: string;
  subtitle: string;
  /**
   * A component rather than an element, so that it is created inside `renderBody` and its effects,
   * such as a request on mount, run only when the body is rendered.
   */
  BodyComponent: ComponentType;
};

export const Section = ({ title, subtitle, BodyComponent, ...opening }: SectionProps) => (
  <Collapsible
    {...opening}
    style={styles.section}
    renderHeader={(open) => (
      <CollapsibleHeader expanded={open}>
        <View style={styles.header}>
          <Text fontStyle="medium" fontSize={18}>
            {title}
          </Text>
          <Text appearance="secondary" numberOfLines={1}>
            {subtitle}
          </Text>
        </View>
      </CollapsibleHeader>
    )}
    renderBody={() => (
      <View style={styles.body}>
        <BodyComponent />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  section: { borderBottomWidth: 1, borderBottomColor: Palette.Gray240() },
  header: { flex: 1, gap: 3 },
  body: { paddingHorizontal: 15, paddingBottom: 15 },
});

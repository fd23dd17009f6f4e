/*
 * Draws a title as medium-weight text with the heading role.
 */
import { Text } from '../Text';

export const SectionHeader = ({ title }: { title: string }) => (
  <Text role="heading" fontStyle="medium" fontSize={17} style={{ marginTop: 10, marginBottom: 5 }}>
    {title}
  </Text>
);

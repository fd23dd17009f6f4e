/*
 * Titles a section as a heading for screen readers, slightly larger on the desktop.
 */
import { mediaQueries } from '../../../app/theme';
import { Text, useMediaQuery } from '../../../ui';

export const SectionHeader = ({ title }: { title: string }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <Text role="heading" fontStyle="medium" fontSize={desktop ? 22 : 20}>
      {title}
    </Text>
  );
};

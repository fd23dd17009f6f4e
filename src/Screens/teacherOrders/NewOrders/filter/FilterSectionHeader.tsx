import { Text } from '../../../../ui';

export const FilterSectionHeader = ({ title }: { title: string }) => (
  <Text role="heading" aria-level={3} fontSize={19} fontStyle="medium" style={{ marginBottom: 10 }}>
    {title}
  </Text>
);

/*
 * Shows an institution as its title above its city, and a typed name as a single line.
 */
import { View } from 'react-native';
import type { InstitutionData } from '../../api';
import { Text } from '../../ui';

type Names = Pick<InstitutionData, 'name' | 'shortName'>;

/**
 * Empty parts are dropped before joining, so no stray dash is left: 'МГУ' and 'Университет' give
 * 'МГУ - Университет', the name alone just 'Университет'.
 */
export const getTitle = ({ name, shortName }: Names) => [shortName, name].filter(Boolean).join(' - ');

/** An institution with its city, or a name that was typed. */
export const InstitutionItem = ({ item }: { item: InstitutionData | string }) => {
  if (typeof item === 'string') return <Text style={{ paddingVertical: 10 }}>{item}</Text>;
  return (
    <View style={{ flex: 1, paddingVertical: 10 }}>
      <Text>{getTitle(item)}</Text>
      <Text appearance="secondary">{item.locality.name}</Text>
    </View>
  );
};

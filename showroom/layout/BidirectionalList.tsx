/*
 * Shows a long list that opens in its middle.
 */
import { BidirectionalList, Text } from '../../src/ui';
import type { States } from '../exhibit';

/**
 * The texts are all different, so they can serve as keys.
 */
const lessons = Array.from({ length: 100 }, (_, index) => `Занятие ${index + 1}`);

export const size = { height: 200 };

/**
 * Index 50 is 'Занятие 51'. The row's height must equal itemHeight.
 */
export const states: States = {
  'opens at a row, grows at both ends': (
    <BidirectionalList
      data={lessons}
      itemHeight={30}
      initialScrollIndex={50}
      keyExtractor={(lesson) => lesson}
      renderItem={({ item }) => <Text style={{ height: 30 }}>{item}</Text>}
    />
  ),
};

/*
 * Shows cards that are swiped sideways.
 */
import { Card, Swiper, Text } from '../../src/ui';
import type { States } from '../exhibit';

/**
 * Each day is its own key, so none may repeat.
 */
const days = ['понедельник', 'вторник', 'среда', 'четверг'];

export const size = { height: 130 };

export const states: States = {
  'drag it': (
    <Swiper
      items={days}
      keyExtractor={(day) => day}
      aria-label="Дни"
      renderItem={(day) => (
        <Card>
          <Text>{day}</Text>
        </Card>
      )}
    />
  ),
};

/*
 * Draws PagedList with two sample orders while the next page loads and after it fails, and once
 * more with none.
 */
import { Card, Text } from '../../src/ui';
import { PagedList } from '../../src/widgets/PagedList';
import { nothing, type States } from '../exhibit';

type Order = { id: number };

const orders: Order[] = [{ id: 540001 }, { id: 540002 }];

/**
 * The given props are spread last, so { items: orders, error: true } replaces those two defaults
 * while loading stays false.
 */
const list = (props: Partial<Parameters<typeof PagedList<Order>>[0]>) => (
  <PagedList
    items={[]}
    renderItem={({ id }) => (
      <Card style={{ marginBottom: 15 }}>
        <Text>{`Заявка № ${id}`}</Text>
      </Card>
    )}
    loading={false}
    error={false}
    errorMessage="Не удалось загрузить заявки"
    empty={false}
    emptyText="Здесь появятся ваши заявки"
    onLoadNext={nothing}
    onRetry={nothing}
    {...props}
  />
);

export const size = { height: 330 };

export const states: States = {
  'the next page is loading': list({ items: orders, loading: true }),
  'the next page has failed': list({ items: orders, error: true }),
  empty: list({ empty: true }),
};

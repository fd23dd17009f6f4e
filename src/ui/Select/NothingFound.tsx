import { Text } from '../Text';

/** In place of the rows when a typed text finds none. */
export const NothingFound = ({ text = 'Ничего не найдено' }: { text?: string }) => (
  <Text role="alert" appearance="secondary" style={{ paddingVertical: 15 }}>
    {text}
  </Text>
);

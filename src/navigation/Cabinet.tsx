import { Text } from '../ui';
export const Cabinet = () => <Text>Скоро</Text>;

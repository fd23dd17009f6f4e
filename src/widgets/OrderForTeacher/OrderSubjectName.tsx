import type { OrderForTeacher } from '../../api';
import { mediaQueries } from '../../app/theme';
import { Text, useMediaQuery } from '../../ui';

export const OrderSubjectName = ({ order }: { order: Pick<OrderForTeacher, 'subject'> }) => {
  const { mobile } = useMediaQuery(mediaQueries);
  return (
    <Text
      role="heading"
      fontStyle="medium"
      fontSize={mobile ? 22 : 30}
      style={mobile ? { margin: 22 } : { marginBottom: 30 }}
    >
      {order.subject?.name || 'Предмет не выбран'}
    </Text>
  );
};

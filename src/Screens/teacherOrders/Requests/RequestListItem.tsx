import { memo } from 'react';
import type { TeacherRequest } from '../../../api';
import { mediaQueries } from '../../../app/theme';
import { Text, useMediaQuery } from '../../../ui';
import { OrderStateCard } from '../../../widgets/OrderForTeacher';
import { TeacherRequestStatusDescription } from '../../../widgets/TeacherRequestStatusDescription';

type RequestListItemProps = { request: TeacherRequest; areaId: number; onPress: (request: TeacherRequest) => void };

const Item = ({ request, areaId, onPress }: RequestListItemProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <OrderStateCard order={request.order} areaId={areaId} onPress={() => onPress(request)}>
      <TeacherRequestStatusDescription request={request} />
      {!!request.comments && (
        <Text appearance="secondary" fontSize={14} lineHeight={20} numberOfLines={desktop ? 4 : 2}>
          {request.comments}
        </Text>
      )}
    </OrderStateCard>
  );
};

/** Drawn again only when its request has been replaced. */
export const RequestListItem = memo(Item, (before, after) => before.request === after.request);

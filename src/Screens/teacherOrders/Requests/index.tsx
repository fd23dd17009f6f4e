import { mdiFilter } from '@mdi/js';
import { useEffect, useState } from 'react';
import type { TeacherRequest } from '../../../api';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectTeacherRequestsList } from '../../../features/teacherOrders/requests';
import { FilterButton } from '../../../widgets/FilterButton';
import { PagedList } from '../../../widgets/PagedList';
import { RequestListItem } from './RequestListItem';
import { RequestsFilter } from './RequestsFilter';

const RequestsList = () => {
  const { navigate } = useNavigation();
  const { teacherRequests, empty, loading, loadingError, controls } = useSelector(selectTeacherRequestsList);
  const areaId = useSelector(({ session }) => session.state.userInfo?.area?.id ?? 0);
  useEffect(() => controls.initialize(), [controls]);

  const openRequest = ({ id }: TeacherRequest) => navigate(Screens.Request, { id });

  return (
    <PagedList
      items={teacherRequests}
      renderItem={(request) => <RequestListItem request={request} areaId={areaId} onPress={openRequest} />}
      loading={loading}
      error={loadingError}
      errorMessage="Ошибка при загрузке запросов"
      empty={empty}
      emptyText="Запросы не найдены"
      onLoadNext={controls.getRequests}
      onRetry={controls.reloadRequests}
    />
  );
};

/** The requests that the teacher has sent for new orders. */
const Requests = () => {
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  return (
    <>
      <RequestsList />
      <FilterButton text="Фильтр запросов" icon={mdiFilter} onPress={() => setIsFilterOpen(true)} />
      <RequestsFilter visible={isFilterOpen} onRequestClose={() => setIsFilterOpen(false)} />
    </>
  );
};

export default Requests;

import { useSelector } from '../../../app/store';
import { TeacherRequestStatus } from '../../../enums';
import { selectRequestsFilter } from '../../../features/teacherOrders/requests';
import { Button, Switch, Text } from '../../../ui';
import { Dialog } from '../../../widgets/Dialog';

const STATUSES = [
  { bit: TeacherRequestStatus.InProcess, label: 'Отправлен клиенту' },
  { bit: TeacherRequestStatus.ViewedByClient, label: 'Просмотрен клиентом' },
  { bit: TeacherRequestStatus.Accepted, label: 'Принят' },
];

type RequestsFilterProps = { visible: boolean; onRequestClose: () => void };

export const RequestsFilter = ({ visible, onRequestClose }: RequestsFilterProps) => {
  const { status, controls } = useSelector(selectRequestsFilter);
  const apply = () => {
    controls.applyFilter();
    onRequestClose();
  };
  return (
    <Dialog visible={visible} onRequestClose={onRequestClose} title="Фильтр запросов" width={450} scrollable>
      <Text lineHeight={22} style={{ marginBottom: 15 }}>
        Показывать запросы со следующими статусами
      </Text>
      {STATUSES.map(({ bit, label }) => (
        <Switch key={bit} label={label} value={(status & bit) !== 0} onPress={() => controls.toggleFilterStatus(bit)} />
      ))}
      <Button onPress={apply} style={{ marginTop: 25 }}>
        <Text>Применить фильтр</Text>
      </Button>
    </Dialog>
  );
};

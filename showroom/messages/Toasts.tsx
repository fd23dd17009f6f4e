/*
 * Offers buttons that raise toasts and an alert, since these appear only on a call. They are drawn
 * by the hosts mounted in main.tsx, not inside the exhibit.
 */
import { showAlert, showToast } from '../../src/services';
import { Button, Text } from '../../src/ui';
import { nothing, type States } from '../exhibit';

const toast = (type: 'info' | 'success' | 'warning' | 'danger') => (
  <Button appearance="light" onPress={() => showToast({ type, title: 'Заявка', message: 'Что с ней случилось' })}>
    <Text>Показать</Text>
  </Button>
);

/**
 * "as const" keeps the type a literal; otherwise it would widen to string.
 */
const actions = [
  { title: 'Отмена', type: 'cancel' as const },
  { title: 'Удалить', onPress: nothing },
];

export const size = { width: 200 };

/**
 * showAlert is looked up at the press, and while it is undefined the press does nothing.
 */
export const states: States = {
  'showToast, info': toast('info'),
  success: toast('success'),
  warning: toast('warning'),
  danger: toast('danger'),
  showAlert: (
    <Button appearance="light" onPress={() => showAlert?.({ title: 'Удалить занятие?', actions })}>
      <Text>Показать</Text>
    </Button>
  ),
};

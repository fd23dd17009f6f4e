/*
 * Shows a dialog opened by a button. Kept holds the visibility, starting closed: the button sets
 * it to true, and the dialog's own request to close sets it back to false.
 */
import { Button, Text } from '../../src/ui';
import { Dialog } from '../../src/widgets/Dialog';
import { Kept, type States } from '../exhibit';

export const states: States = {
  Dialog: (
    <Kept from={false}>
      {(visible, setVisible) => (
        <>
          <Button onPress={() => setVisible(true)}>
            <Text>Открыть</Text>
          </Button>
          <Dialog visible={visible} onRequestClose={() => setVisible(false)} title="Фильтр запросов" width={450}>
            <Text>Показывать запросы со следующими статусами</Text>
          </Dialog>
        </>
      )}
    </Kept>
  ),
};

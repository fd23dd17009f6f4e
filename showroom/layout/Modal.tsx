/*
 * Shows a dialog that a button opens.
 */
import { Button, Modal, ModalBody, Text } from '../../src/ui';
import { Kept, type States } from '../exhibit';

/**
 * Starts closed; the button keeps true, and both ways of closing keep false. More than one line
 * makes the body scrollable, so 1 stays still and 80 scrolls.
 */
const dialog = (title: string, lines: number) => (
  <Kept from={false}>
    {(visible, change) => (
      <>
        <Button appearance="light" onPress={() => change(true)}>
          <Text>Открыть</Text>
        </Button>
        <Modal visible={visible} onRequestClose={() => change(false)}>
          <ModalBody headingTitle={title} onRequestClose={() => change(false)} scrollable={lines > 1}>
            <Text>{'Содержимое окна\n'.repeat(lines)}</Text>
          </ModalBody>
        </Modal>
      </>
    )}
  </Kept>
);

export const states: States = { dialog: dialog('Занятие', 1), 'taller than the window': dialog('Условия', 80) };

/*
 * Draws the buttons below a question and decides when they may be pressed. Going back or on only
 * changes the current field in the clientOrderEditor slice; at the last field the order is sent,
 * and the screen is left when the event for a saved order arrives.
 */
import { useRef } from 'react';
import { ClientOrderEvents, useEvent } from '../../../app/events';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import {
  getClientOrderEditorFieldValidity,
  getOrderEditorIsLastField,
  getOrderEditorIsPrevField,
  isOrderLoaded,
  isTypedTextChosen,
} from '../../../features/clientOrders/clientOrderEditor';
import { Box, Button, ignoreSecondPress, Text } from '../../../ui';
import { COLUMN_WIDTH } from './columnWidth';

/** The way back and on; at the last field the order is saved. */
export const Navigation = () => {
  const { navigate, isFocused } = useNavigation();
  const [state, { handleSetPrevField, handleSetNextField, handleEditOrder }] = useSelector(
    ({ clientOrderEditor }) => clientOrderEditor,
  );
  const { field, loadingEditingOrder: isSaving } = state;

  // The event may also come from a save made elsewhere. Only an editor that has sent the order
  // itself, and is still in front, may navigate.
  const isSavedHere = useRef(false);
  useEvent(ClientOrderEvents.EDIT_ORDER, (orderId) => {
    if (!isSavedHere.current || !isFocused()) return;
    navigate(Screens.ClientOrder, { orderId: String(orderId), screen: Screens.ClientOrderCatalog });
  });

  // Stands after the hooks, which must run on each render. Below it the order's params are there
  // to be checked.
  if (!isOrderLoaded(state)) return null;
  const order = {
    orderParams: state.editableOrderParams,
    orderParamsAdditionalPropertiesObject: state.editableOrderParamsAdditionalPropertiesObject,
    districts: state.districts,
  };
  // A valid stored answer is not enough: a text typed into a search but not chosen would be lost
  // on going on.
  const isValid = field !== null && getClientOrderEditorFieldValidity({ field, ...order }) && isTypedTextChosen(state);

  const goOn = () => {
    // The field changes first, then the second half of a double press is swallowed; otherwise it
    // would skip a question or save at once.
    handleSetNextField();
    // The way on from the next field, or its save, stands in the same place.
    ignoreSecondPress();
  };

  const save = () => {
    // Set before the order is sent, so that the event finds it. It stays set after a failed save,
    // which does no harm to the next try.
    isSavedHere.current = true;
    handleEditOrder();
  };

  return (
    <Box flexDirection="row" justifyContent="space-between" padding={15} maxWidth={COLUMN_WIDTH}>
      {getOrderEditorIsPrevField(state) && (
        <Button appearance="light" disabled={isSaving} onPress={handleSetPrevField} style={{ width: '48%' }}>
          <Text>Назад</Text>
        </Button>
      )}
      <Box width="48%" marginLeft="auto">
        {getOrderEditorIsLastField(state) ? (
          <Button disabled={!isValid} loading={isSaving} onPress={save}>
            <Text>Сохранить</Text>
          </Button>
        ) : (
          <Button disabled={isSaving || !isValid} onPress={goOn}>
            <Text>Вперед</Text>
          </Button>
        )}
      </Box>
    </Box>
  );
};

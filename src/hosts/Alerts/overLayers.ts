import type { AlertOptions } from '../../app/notices';
import { plainAlert } from '../../platform/alert';
import { isLayerInTheWay } from '../../ui/Modal/layerLine';

/**
 * Shows a text by the system's own alert where ours would wait behind an open layer, which iPhones alone ask for. Tells
 * whether it did. A view has to wait.
 */
export const showOverLayers = ({ title, message, children, actions = [], onClose }: AlertOptions) => {
  const text = message || children;
  if (typeof text !== 'string' || !isLayerInTheWay()) return false;
  const buttons = (actions.length ? actions : [{ title: 'Ок' }]).map((action) => ({
    text: action.title,
    onPress: () => {
      action.onPress?.();
      onClose?.();
    },
  }));
  plainAlert({ title, message: text, buttons, cancelable: false });
  return true;
};

/*
 * Draws the file picker with its defaults, and limited to a single image.
 */
import { SelectFile } from '../../src/widgets/SelectFile';
import { nothing, type States } from '../exhibit';

export const size = { width: 300 };

export const states: States = {
  'for any file': <SelectFile onSelect={nothing} />,
  'for a photo': <SelectFile accept="image" maxNumberOfFiles={1} buttonTitle="Выбрать фотографию" onSelect={nothing} />,
};

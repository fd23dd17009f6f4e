/*
 * Shows the attachment menu twice; the second time it also gets pickFiles, the handler that the
 * first goes without.
 */
import { AttachDocumentMenu } from '../../src/widgets/AttachDocumentMenu';
import { nothing, type States } from '../exhibit';

export const size = { width: 390 };

export const states: States = {
  'for a photo': <AttachDocumentMenu gallery={nothing} takePhoto={nothing} />,
  'for any file': <AttachDocumentMenu gallery={nothing} takePhoto={nothing} pickFiles={nothing} />,
};

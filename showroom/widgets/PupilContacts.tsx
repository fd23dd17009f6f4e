/*
 * Draws the contacts of a pupil with all four fields, a long e-mail among them, and with just two.
 */
import { PupilContacts } from '../../src/widgets/PupilContacts';
import type { States } from '../exhibit';

export const states: States = {
  'all known': (
    <PupilContacts
      contactName="Ольга Викторовна"
      pupilName="Миша"
      email="olga.victorovna.konstantinopolskaya@example.com"
      phoneNumber="+7 900 000-00-05"
    />
  ),
  'phone alone': <PupilContacts contactName="Ольга" phoneNumber="+7 900 000-00-05" />,
};

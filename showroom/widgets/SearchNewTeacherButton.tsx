/*
 * Draws the button that starts a search for a teacher in two of its appearances.
 */
import { SearchNewTeacherButton } from '../../src/widgets';
import type { States } from '../exhibit';

export const size = { width: 340, height: 90 };

export const states: States = {
  light: <SearchNewTeacherButton appearance="light" text="Найти репетитора" />,
  floating: <SearchNewTeacherButton appearance="bottom-positioned-fab" text="Новый поиск репетитора" />,
};

import { useInsertionEffect } from 'react';
import { Palette } from '../../app/theme';

export type FocusRing = 'control' | 'field' | 'invalid field';

/**
 * Controls show the ring when the focus came by keyboard, fields always: there the ring says where typing goes. What
 * stands in ":where" gives way to a component's own style. The white between a control and its ring shows on green.
 */
const rings = `
:where([data-focus-ring]) { outline: 0 solid ${Palette.Primary()} }
[data-focus-ring=control] { transition: opacity 0.12s }
[data-focus-ring=control]:focus-visible { outline-width: 2px }
:where([data-focus-ring=control]) { outline-offset: 2px }
:where([data-focus-ring=control]:focus-visible) { border-radius: 5px; box-shadow: 0 0 0 2px ${Palette.White()} }
[data-focus-ring*=field] :is(input, textarea) { outline: none }
[data-focus-ring*=field]:has(:is(input, textarea):focus-visible) { outline-width: 2px; outline-offset: -2px }
[data-focus-ring=invalid\\ field]:has(:is(input, textarea):focus-visible) {
  outline-color: ${Palette.Danger(0.35)};
  outline-offset: 0;
}
@media (prefers-reduced-motion: reduce) { [data-focus-ring=control] { transition: none } }
`;

let added = false;

const addRings = () => {
  if (added) return;
  added = true;
  const style = document.createElement('style');
  style.textContent = rings;
  document.head.append(style);
};

/** Props that give a view the kit's one look of keyboard focus. */
export const useFocusRing = (around: FocusRing): object => {
  useInsertionEffect(addRings, []);
  return { dataSet: { focusRing: around } };
};

import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { cleanPasted } from './pasted.web';

/** Gives the library's field in the view with this ref what it lacks on the page: a role, a name, and clean pasting. */
export const useField = (label = '') => {
  const area = useRef<View>(null);
  useEffect(() => {
    const element = area.current as unknown as HTMLElement | null;
    const field = element?.querySelector('[contenteditable]');
    field?.setAttribute('role', 'textbox');
    field?.setAttribute('aria-multiline', 'true');
    field?.setAttribute('aria-label', label);
  }, [label]);
  useEffect(() => {
    const element = area.current as unknown as HTMLElement | null;
    // Before the library reads it.
    element?.addEventListener('paste', cleanPasted, true);
    return () => element?.removeEventListener('paste', cleanPasted, true);
  }, []);
  return area;
};

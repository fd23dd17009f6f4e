import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Tells screen readers of the field in the view with this ref: the library's page has neither a role nor a name for it. */
export const useFieldName = (label = '') => {
  const area = useRef<View>(null);
  useEffect(() => {
    const element = area.current as unknown as HTMLElement | null;
    const field = element?.querySelector('[contenteditable]');
    field?.setAttribute('role', 'textbox');
    field?.setAttribute('aria-multiline', 'true');
    field?.setAttribute('aria-label', label);
  }, [label]);
  return area;
};

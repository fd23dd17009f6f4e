import { useCallback } from 'react';
import { useFocusEffect } from '../app/navigation';
import { useSelector } from '../app/store';
import type { UserRole } from '../enums';

/** The cabinet that comes to the front is the one that the device remembers. */
export const useRoleOnFocus = (role: UserRole) => {
  const { setCurrentRole } = useSelector(({ session }) => session.controls);
  useFocusEffect(useCallback(() => setCurrentRole(role), [role, setCurrentRole]));
};

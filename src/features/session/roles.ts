import { UserRole } from '../../enums';

export const getFirstRole = (roles: readonly UserRole[] = []) =>
  [UserRole.TEACHER, UserRole.CLIENT].find((role) => roles.includes(role));

/** The role to open after a sign-in, or nothing when the remembered one may stay. */
export const getRoleToSet = (remembered: UserRole | null, roles: readonly UserRole[]) =>
  remembered && roles.includes(remembered) ? undefined : getFirstRole(roles);

import { Screens } from '../app/navigation';
import { UserRole } from '../enums';

const ROOTS = { [UserRole.TEACHER]: Screens.Teacher, [UserRole.CLIENT]: Screens.Client } as const;

/** The cabinets of a user's roles, the current one first. */
export const getRoleRoots = (roles: readonly UserRole[], currentRole: UserRole | null) =>
  [UserRole.TEACHER, UserRole.CLIENT]
    .filter((role) => roles.includes(role))
    .sort((one, other) => Number(other === currentRole) - Number(one === currentRole))
    .map((role) => ROOTS[role]);

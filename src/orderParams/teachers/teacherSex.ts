import { Sex } from '../../enums';

/** Teachers are sought by one of two sexes. Any other value means no wish and gives the fallback. */
const getWantedSex = <Fallback>(sex: unknown, fallback: Fallback) =>
  sex === Sex.MALE || sex === Sex.FEMALE ? sex : fallback;

export const getOrderTeacherSexFromRemoteOrderTeacherSex = getWantedSex;
export const getFilterSexFromOrderTeacherSex = getWantedSex;
export const getOrderTeacherSexFromFilterSex = getWantedSex;
export const getFilterSexFromURLSearchParamsSex = getWantedSex;

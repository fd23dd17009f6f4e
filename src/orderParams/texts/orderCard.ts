import { DistrictType, PlannedLessonNumber } from '../../enums';
import { PLANNED_LESSON_NUMBER_MAP } from '../constants';
import { getNumEnding } from './numEnding';

type Named = { name: string };

/** Some names are stored with blanks around them and a full stop that sorted them to the top. */
const normalizeString = (name: string) => name.trim().replace(/^\./, '');

type AdditionsAndDivisions = { additions: readonly Named[]; divisions: readonly Named[] };

export const getSubjectAdditionsDivisionsNamesText = ({ additions, divisions }: AdditionsAndDivisions) =>
  [...additions, ...divisions].map(({ name }) => normalizeString(name)).join(', ');

type OrderSubjectDetails = { subjectAdditions: readonly Named[]; subjectDivisions: readonly Named[] };

/** What an order asks for within its subject. */
export const getSubjectDescription = ({ subjectAdditions, subjectDivisions }: OrderSubjectDetails) =>
  getSubjectAdditionsDivisionsNamesText({ additions: subjectAdditions, divisions: subjectDivisions });

type OrderDistrict = Named & { type: DistrictType; metroLineColor?: string | null };

export const getDistrictName = (district: OrderDistrict | null | undefined) => {
  if (!district) return { districtName: 'не указано', metroLineColor: null };

  const { name, type, metroLineColor } = district;
  return { districtName: name, metroLineColor: (type === DistrictType.MetroStation && metroLineColor) || null };
};

/** The time difference of an order from another area, in hours: "+3 часа". */
export const getAreaDifference = (hours: number | null | undefined) => {
  if (!hours) return null;
  return `${hours > 0 ? '+' : ''}${hours} ${getNumEnding(hours, ['час', 'часа', 'часов'])}`;
};

export const getPlannedLessonNumber = (plannedLessonNumber: PlannedLessonNumber): string | undefined =>
  plannedLessonNumber === PlannedLessonNumber.NOT_SET ? 'не указано' : PLANNED_LESSON_NUMBER_MAP[plannedLessonNumber];

// Lists of choices, with one choice switched on or off.

import type { PurposeData } from '../../api/records/orderParams';
import type { TeacherStatus } from '../../enums';

/** Removes every occurrence of a present item and appends a missing one. */
export const toggleItemInArr = <Item>(item: Item, items: readonly Item[], remove = false): Item[] =>
  remove || items.includes(item) ? items.filter((other) => other !== item) : [...items, item];

export const getOrderParamsTeacherStatusIdsArr = (
  teacherStatusId: TeacherStatus,
  teacherStatusIds: readonly TeacherStatus[],
  remove = false,
) => toggleItemInArr(teacherStatusId, teacherStatusIds, remove);

export const toggleTeacherStatusIdInArrayOfTeacherStatusIds = ({
  teacherStatusIds,
  teacherStatusId,
}: {
  teacherStatusIds: readonly TeacherStatus[];
  teacherStatusId: TeacherStatus;
}) => toggleItemInArr(teacherStatusId, teacherStatusIds);

export const toggleSubjectAdditionIdInArrayOfSubjectAdditionIds = ({
  subjectAdditionId,
  subjectAdditionIds,
}: {
  subjectAdditionId: number;
  subjectAdditionIds: readonly number[];
}) => toggleItemInArr(subjectAdditionId, subjectAdditionIds);

/** Purposes are told apart by `key`: two of them share a name. */
export const togglePurposeDataInArrayOfPurposes = ({
  purposeData,
  purposesData,
}: {
  purposeData: PurposeData;
  purposesData: readonly PurposeData[];
}): PurposeData[] => {
  const others = purposesData.filter(({ key }) => key !== purposeData.key);
  return others.length < purposesData.length ? others : [...purposesData, purposeData];
};

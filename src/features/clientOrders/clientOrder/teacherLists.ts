import type { OrderRelatedData, OrderRelatedTeacher, TeacherFull } from '../../../api';
import { dayjs } from '../../../app/dates';

/** A teacher of an order stands in its list, in its catalogue and on his open card: each follows the newest record. */
type Listed = { id: number } & Partial<OrderRelatedData>;

const toRelation = ({ cellPhone, orderData, isAvailable }: OrderRelatedTeacher) => ({
  cellPhone,
  orderData,
  isAvailable,
});

export const mergeTeachers = <Teacher extends Listed>(
  teachers: readonly Teacher[],
  newer: readonly OrderRelatedTeacher[],
): Teacher[] => {
  const byId = new Map(newer.map((teacher) => [teacher.id, teacher]));
  return teachers.map((teacher) => {
    const record = byId.get(teacher.id);
    return record ? { ...teacher, ...toRelation(record) } : teacher;
  });
};

/** The catalogue after something was done with a teacher: whom the client has rejected leaves. */
export const updateCatalogTeachers = <Teacher extends Listed>(
  teachers: readonly Teacher[],
  changed: OrderRelatedTeacher,
): Teacher[] =>
  changed.orderData.isUnsuitableForClient
    ? teachers.filter(({ id }) => id !== changed.id)
    : mergeTeachers(teachers, [changed]);

/** The same for the order's own teachers, among whom he appears now. */
export const updateOrderTeachers = (teachers: readonly OrderRelatedTeacher[], changed: OrderRelatedTeacher) => {
  const isNew = !changed.orderData.isUnsuitableForClient && !teachers.some(({ id }) => id === changed.id);
  return isNew ? [...teachers, changed] : updateCatalogTeachers(teachers, changed);
};

export const updateTeacher = (teacher: TeacherFull | undefined, changed: OrderRelatedTeacher) =>
  teacher?.id === changed.id ? { ...teacher, ...toRelation(changed) } : teacher;

export const removeTeacherAvailability = <Teacher extends Listed>(teachers: readonly Teacher[], teacherId: number) =>
  teachers.map((teacher) => (teacher.id === teacherId ? { ...teacher, isAvailable: false } : teacher));

export const removeTeachersAvailability = <Teacher extends Listed>(teachers: readonly Teacher[]) =>
  teachers.map((teacher) => ({ ...teacher, isAvailable: false }));

export const markTeacherRequestsAsViewed = <Teacher extends Listed>(
  teachers: readonly Teacher[],
  requestIds: readonly number[],
): Teacher[] => {
  const requestViewedDate = new Date().toISOString();
  return teachers.map((teacher) => {
    const { orderData } = teacher;
    if (!orderData?.teacherRequestId || !requestIds.includes(orderData.teacherRequestId)) return teacher;
    return { ...teacher, orderData: { ...orderData, requestViewedDate } };
  });
};

export const getOrderTeachersCellPhoneMap = (teachers: readonly OrderRelatedTeacher[]) =>
  Object.fromEntries(teachers.map(({ id, cellPhone }) => [id, cellPhone]));

/** When anything between the order and its teachers changed last, in UTC. */
export const getOrderTeachersLastRelevanceDate = (teachers: readonly OrderRelatedTeacher[]) => {
  const moments = teachers.map(({ orderData }) => dayjs(orderData.relevanceDate).valueOf());
  return moments.length ? new Date(Math.max(...moments)).toISOString() : undefined;
};

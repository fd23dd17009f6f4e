import { createSandbox } from '../sandbox';
import { byId } from '../sandbox/find';
import { toOrderForTeacher } from '../sandbox/views/orders';
import { toTeacherFull } from '../sandbox/views/teachers';

/** Records as the server sends them, of the sandbox's own people; `sandbox/views` makes any other kind from them. */
export const { world } = createSandbox();

const [teacher] = world.teachers;
if (!teacher) throw new Error('The sandbox has no teachers');

export const ordersForTeacher = world.orders.map((order) => toOrderForTeacher(world, order, teacher));

export const teacherNumber = (id: number) => toTeacherFull(world, byId(world.teachers, id));

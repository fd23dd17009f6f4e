/*
 * Serves a teacher's courses with pupils: listing and creating them, editing notes and contacts,
 * pausing and finishing. Handlers that touch a course reach it through `ownCourses` or
 * `ownCourse`, which the schedule routes share, so ownership is decided in one place. Changes go
 * straight into the records of the shared `world`, and later calls see them. Replies with data are
 * built by the view functions rather than from the raw records.
 */
import {
  type LessonCourseChange,
  type LessonCourseSuspension,
  type NewLessonCourse,
  type UserContact,
  UserContactType,
} from '../../src/api/records';
import { byId } from '../find';
import { accepted, Missing, Refusal } from '../replies';
import { type Call, forTeacher, type Route } from '../routing';
import { fromWireDay, isOver, toLessonCourse, toLessonCourseFull } from '../views/lessons';
import { toEditableTeacher } from '../views/teachers';
import { type Course, type CourseContact, createCourse, samePhone, type Teacher, type World } from '../world';

type TeacherCall<Body = undefined> = Call<Body> & { teacher: Teacher };
type Caller = { world: World; teacher: Teacher };

/**
 * The filter makes a new array of the same course objects, so writing to a found course changes
 * the world. Finished courses are included, because `isActive` is not looked at here.
 */
export const ownCourses = ({ world, teacher }: Caller) =>
  world.courses.filter(({ teacherId }) => teacherId === teacher.id);

/**
 * The search covers just the caller's courses, so the id of another teacher's course is treated
 * like an id that does not exist.
 */
export const ownCourse = (caller: Caller, id: number | undefined) => byId(ownCourses(caller), id);

const courses = (call: TeacherCall) => {
  // The flag has three states: true gives active courses, false gives finished ones, and a missing
  // flag gives both.
  const isActive = call.query.flag('isActive');
  return ownCourses(call)
    .filter((course) => isActive === undefined || course.isActive === isActive)
    .map((course) => toLessonCourse(call.world, course));
};

/** Until the person confirms that they study together, the contact is an invitation to him. */
const newContact = (
  { world }: Caller,
  given: Pick<CourseContact, 'contactType' | 'name' | 'phoneNumber'> & Partial<CourseContact>,
): CourseContact => ({ alias: '', email: '', isConfirmed: false, ...given, id: world.newId() });

const createPupil = (call: TeacherCall<NewLessonCourse>) => {
  const { world, teacher, body } = call;
  const { phoneNumber } = body;
  // Only active courses count as duplicates, so a pupil whose course was finished can be added
  // again under the same number.
  if (ownCourses(call).some(({ isActive, studentPhone }) => isActive && samePhone(studentPhone, phoneNumber)))
    throw new Refusal('У вас уже есть ученик с таким номером телефона');
  // Dropping empty parts before joining avoids stray spaces: "Anna" with an empty last name gives
  // "Anna", not "Anna ".
  const name = [body.firstName, body.lastName].filter(Boolean).join(' ');
  // The pupil is also stored as the course's first contact, unconfirmed, with a type that
  // `isEditable` lets the teacher change. The course joins the world only after the subject
  // lookup, so a failed lookup leaves nothing behind.
  const course = createCourse({
    id: world.newId(),
    teacherId: teacher.id,
    studentName: name,
    studentPhone: phoneNumber,
    subjectId: byId(world.subjects, body.subjectId).id,
    contacts: [newContact(call, { contactType: UserContactType.LessonCourseStudent, name, phoneNumber })],
  });
  world.courses.push(course);
  return accepted(toLessonCourse(world, course));
};

const editCourse = (call: TeacherCall<LessonCourseChange>) => {
  const { id, teacherComments, teacherNotes } = call.body;
  const course = ownCourse(call, id);
  // Undefined means that the field was not sent and stays as it is, while null clears it to an
  // empty string. The same holds for the notes below.
  if (teacherComments !== undefined) course.teacherComments = teacherComments ?? '';
  if (teacherNotes !== undefined) course.teacherNotes = teacherNotes ?? '';
  return accepted(null);
};

/* Contacts */

/** The order's contact and the client's are theirs to change. */
const isEditable = ({ contactType }: Pick<UserContact, 'contactType'>) =>
  contactType === UserContactType.LessonCourseAdditional || contactType === UserContactType.LessonCourseStudent;

/**
 * One handler both adds and edits. A body with an id edits that contact of the course; a missing
 * or zero id adds a new one.
 */
const saveContact = (call: TeacherCall<UserContact>) => {
  const { id, lessonCourseId, alias, name, phoneNumber, email } = call.body;
  const course = ownCourse(call, lessonCourseId);
  // A number may occur once per course. The contact being edited is left out of the comparison, or
  // saving it with its number unchanged would be refused.
  if (course.contacts.some((contact) => contact.id !== id && samePhone(contact.phoneNumber, phoneNumber)))
    throw new Refusal('Контакт с таким номером телефона уже добавлен');
  const present = id ? byId(course.contacts, id) : undefined;
  if (present && !isEditable(present)) throw new Refusal('Этот контакт нельзя изменить');
  // The type applies to a new contact only. An edited one keeps its own type, since the assignment
  // below does not include `contactType`.
  const contactType = UserContactType.LessonCourseAdditional;
  const contact = present ?? newContact(call, { contactType, name, phoneNumber });
  if (!present) course.contacts.push(contact);
  // Another number is another person, who has confirmed nothing yet.
  const isConfirmed = contact.isConfirmed && samePhone(contact.phoneNumber, phoneNumber);
  // `isConfirmed` has to be worked out before this assignment; afterwards the contact already
  // holds the new number, and the comparison would set that number against itself.
  Object.assign(contact, { alias, name, phoneNumber, email, isConfirmed });
  // The saved contact is picked out of the full course view, so the reply has the same form as in
  // the course itself.
  return accepted(toLessonCourseFull(call.world, course).contacts.find((one) => one.id === contact.id));
};

const deleteContact = (call: TeacherCall<{ id: number }>) => {
  const { id } = call.body;
  // The body names the contact but not its course, so the course is found by looking through the
  // contacts of the teacher's courses.
  const course = ownCourses(call).find(({ contacts }) => contacts.some((contact) => contact.id === id));
  if (!course) throw new Missing(`The teacher has no contact ${id}`);
  if (!isEditable(byId(course.contacts, id))) throw new Refusal('Этот контакт нельзя удалить');
  course.contacts = course.contacts.filter((contact) => contact.id !== id);
  return accepted(null);
};

/* Pausing and finishing */

const change = (changes: Partial<Course>) => (call: TeacherCall) => {
  // `change` takes fixed values when the route table is built and returns a handler that writes
  // them to the course named in the path. Fields that are not listed keep their values.
  Object.assign(ownCourse(call, call.id), changes);
  return accepted(null);
};

const suspend = (call: TeacherCall<LessonCourseSuspension>) => {
  // The day arrives in the wire format and is converted before it is stored; unsuspending sets the
  // same field back to null.
  ownCourse(call, call.id).suspendedTill = fromWireDay(call.body.suspendTillDate);
  return accepted(null);
};

/** The lessons that have not taken place go with it. */
const deactivate = (call: TeacherCall) => {
  const { world } = call;
  const course = ownCourse(call, call.id);
  course.isActive = false;
  // A lesson stays if it belongs to another course or is already over. The array is replaced, so a
  // reference to `world.lessons` taken earlier would still show the removed lessons. Activating
  // the course again sets `isActive` and does not bring them back.
  world.lessons = world.lessons.filter((lesson) => lesson.courseId !== course.id || isOver(world, lesson));
  return accepted(null);
};

/**
 * Handlers under an `:id` path read the course from `call.id`; the others take their ids from the
 * query or the body.
 */
export const lessonCoursesRoutes: Route[] = [
  forTeacher.get('/api/teacher/LessonCourses/', courses),
  forTeacher.get('/api/teacher/lessonCourses/full', (call) =>
    toLessonCourseFull(call.world, ownCourse(call, call.query.number('lessonCourseId'))),
  ),
  forTeacher.get(
    '/api/teacher/teachingSubjects',
    ({ world, teacher }) => toEditableTeacher(world, teacher).teachingSubjects,
  ),
  forTeacher.post('/api/teacher/lessonCourses', createPupil),
  forTeacher.post('/api/teacher/lessonCourses/update', editCourse),
  forTeacher.post('/api/teacher/lessonCourses/userContact', saveContact),
  forTeacher.delete('/api/teacher/lessonCourses/userContact', deleteContact),
  forTeacher.post('/api/teacher/LessonCourses/:id/suspend', suspend),
  forTeacher.get('/api/teacher/LessonCourses/:id/unsuspend', change({ suspendedTill: null })),
  forTeacher.post('/api/teacher/LessonCourses/:id/deactivate', deactivate),
  forTeacher.get('/api/teacher/LessonCourses/:id/activate', change({ isActive: true })),
];

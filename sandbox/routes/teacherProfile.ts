/*
 * Handles a teacher's own questionnaire, the files that go with it, and reviews. A save replaces
 * teacher.profile as a whole: prices are checked first, then entries get ids and computed fields,
 * and the answer carries a new verdict on the profile. Uploaded pictures are cut, kept through
 * keepFile, and referred to by the value it returns. Reviews are answered in place, while a
 * request for one goes into the pupil's messages.
 */
import {
  type CropParams,
  type EditableTeacher,
  type EditableTeachingPlace,
  type EditableTeachingSubject,
  EntityChangesState,
  type ReviewResponse,
  type TeacherChangesVerdict,
  type TeacherEditInfo,
  VerifyingDocumentType,
} from '../../src/api/records';
import { DistrictType, DocumentVerificationStatus } from '../../src/enums';
import { byId } from '../find';
import { accepted, Missing, Refusal } from '../replies';
import { type Call, forTeacher, type Route } from '../routing';
import { minLessonPrice, minRemoteLessonPrice, profileVerdict } from '../rules/profileVerdict';
import { alongShownSides, crop } from '../site/crop';
import { keepFile } from '../site/files';
import { isOver, lessonsOf } from '../views/lessons';
import { pathOf } from '../views/person';
import { toProfileStatus } from '../views/profileStatus';
import { toRating } from '../views/rating';
import { toEditableTeacher } from '../views/teachers';
import { isCourseOf, type Person, type Teacher, type World } from '../world';
import { toAddressLine } from '../world/places';
import { toDay, toMoment } from '../world/sample';
import { toSubjectData } from '../world/subjects';

type TeacherCall<Body = undefined> = Call<Body> & { person: Person; teacher: Teacher };

/* The profile */

const toVerdict = (world: World, teacher: Teacher): TeacherChangesVerdict => ({
  validationResult: profileVerdict(world, teacher),
  changesState: teacher.changesState,
});

const editInfo = ({ world, teacher }: TeacherCall): TeacherEditInfo => ({
  ...toVerdict(world, teacher),
  teacher: toEditableTeacher(world, teacher),
  minLessonPrice,
  minRemoteLessonPrice,
});

/**
 * Entries with an id of 0 or below count as new and get one from the world, in a copy. A positive
 * id is kept, so things stored under it, such as diploma checks, still match after a save.
 */
const withId = <Item extends { id: number }>({ newId }: World, item: Item): Item =>
  item.id > 0 ? item : { ...item, id: newId() };

/**
 * Only the id of the subject is taken from the body; the subject's data are looked up in the world
 * again.
 */
const toStoredSubject = (world: World, entry: EditableTeachingSubject): EditableTeachingSubject => ({
  ...withId(world, entry),
  subject: toSubjectData(byId(world.subjects, entry.subject.id)),
  // The questionnaire writes the remark of a new subject here.
  pureComments: entry.pureComments || (entry.id > 0 ? '' : entry.comments),
});

const toStoredPlace = (world: World, place: EditableTeachingPlace): EditableTeachingPlace => {
  const { number: house, ...address } = place.fullAddress;
  // The stations get their ids before metro is chosen; metro is the first of them with the metro
  // type, or null when there is none.
  const stationsInRange = place.stationsInRange.map((station) => withId(world, station));
  return {
    ...withId(world, place),
    addressString: toAddressLine({ ...address, house }),
    stationsInRange,
    metro: stationsInRange.find(({ station }) => station.type === DistrictType.MetroStation)?.station ?? null,
  };
};

const refuseLowPrices = ({ teachingSubjects }: EditableTeacher) => {
  // A price of 0 is not refused. With a least price of 500, for example, 0 passes, 499 is too low
  // and 500 passes.
  const isTooLow = (price: number, least: number) => price > 0 && price < least;
  for (const { subject, price, priceExternal, priceRemote } of teachingSubjects)
    if (
      isTooLow(price, minLessonPrice) ||
      isTooLow(priceExternal, minLessonPrice) ||
      isTooLow(priceRemote, minRemoteLessonPrice)
    )
      throw new Refusal(`Слишком низкая стоимость занятий: ${subject.name}`);
};

/** The names and the photo are not changed here; whatever the server computes is computed anew. */
const saveProfile = ({ world, person, teacher, body }: TeacherCall<EditableTeacher>) => {
  // Runs before the first write, so a refused save leaves the profile and the settings untouched.
  refuseLowPrices(body);
  // Naming fields here keeps them out of profile: area and showOnMap go to the person below, and
  // the others are not saved by this call.
  const { firstName, patrName, lastName, photoPathSquareLarge, experience, showOnMap, area, ...profile } = body;
  if (area) person.areaId = area.id;
  person.settings.showOnMap = showOnMap;
  // The new object takes the place of the old one, so a field the body leaves out is gone after
  // the save.
  teacher.profile = {
    ...profile,
    statusRelevantDate: profile.statusRelevantDate || null,
    teachingSubjects: profile.teachingSubjects.map((subject) => toStoredSubject(world, subject)),
    educations: profile.educations.map((education) => withId(world, education)),
    teachingPlaces: profile.teachingPlaces.map((place) => toStoredPlace(world, place)),
    certificates: profile.certificates.map((certificate) => ({
      ...withId(world, certificate),
      imageUrl: pathOf(world, certificate.imageUrl),
    })),
  };
  // Set before toVerdict, which reads it for the answer.
  teacher.changesState = EntityChangesState.New;
  return accepted(toVerdict(world, teacher));
};

/* Files */

const sent = ({ file }: Call<unknown>) => {
  if (!file) throw new Missing('No file came');
  return file;
};

const partIn = (sentPart: string | undefined): CropParams | undefined => sentPart && JSON.parse(sentPart);

const changePhoto = async (call: TeacherCall<{ rect?: string; square?: string }>) => {
  const { world, person, teacher, body } = call;
  person.photo = keepFile(world, 'pictures', await crop(sent(call), partIn(body.rect)));
  person.photoSquare = keepFile(world, 'pictures', await crop(sent(call), partIn(body.square)));
  return { changedObject: toEditableTeacher(world, teacher) };
};

const addCertificate = async (call: TeacherCall<{ name: string; rect?: string }>) => {
  const { world, teacher, body } = call;
  const part = partIn(body.rect);
  const imageUrl = keepFile(world, 'pictures', await crop(sent(call), part && alongShownSides(part)));
  // Must come before the view below: the answer is the last certificate there, which is meant to
  // be the one pushed here.
  teacher.profile.certificates.push({ id: world.newId(), name: body.name, imageUrl });
  return { changedObject: toEditableTeacher(world, teacher).certificates.at(-1) };
};

const verifyDocument = (call: TeacherCall<{ type: string; educationId?: string }>) => {
  const { teacher, body } = call;
  // Called for its refusal when no file came; the steps below set statuses and do not read the
  // file.
  sent(call);
  const { InProcess } = DocumentVerificationStatus;
  const type = Number(body.type);
  if (type === VerifyingDocumentType.Person) teacher.personVerification = InProcess;
  if (type === VerifyingDocumentType.Status) teacher.statusVerification = InProcess;
  if (type === VerifyingDocumentType.Education) {
    // The education is searched among this teacher's own. Its status is kept under its id on the
    // teacher, outside profile, so a save that replaces the profile does not wipe it.
    const { id } = byId(teacher.profile.educations, Number(body.educationId));
    teacher.diplomaVerifications[id] = InProcess;
  }
  return accepted(null);
};

const changeVideo = (call: TeacherCall) => {
  call.teacher.video = keepFile(call.world, 'videos', sent(call));
  return accepted(null);
};

/* Reviews */

const answerReview = ({ world, teacher, body }: TeacherCall<ReviewResponse>) => {
  // Narrowed to this teacher's reviews that still take an answer before the lookup, so the id of
  // any other review is not found.
  const own = world.reviews.filter(({ teacherId, canEditResponse }) => teacherId === teacher.id && canEditResponse);
  const review = byId(own, body.reviewId);
  review.response = body.text;
  review.responseDate = toDay(world.clock.now());
  return accepted(null);
};

/** The pupil finds the request at his bell. */
const askForReview = ({ world, teacher, body: { orderId } }: TeacherCall<{ orderId: number }>) => {
  // Courses and reviews both carry orderId and teacherId, so one test serves both; a null orderId
  // never equals a number.
  const isOfOrder = (one: { orderId: number | null; teacherId: number }) =>
    one.orderId === orderId && one.teacherId === teacher.id;
  const course = world.courses.find(isOfOrder);
  if (!course) throw new Missing(`Order ${orderId} is not the teacher's`);
  if (world.reviews.some(isOfOrder)) throw new Refusal('Ученик уже оставил отзыв.');
  // One lesson that is over is enough. A course without lessons is refused too, since some is
  // false for an empty list.
  if (!lessonsOf(world, course).some((lesson) => isOver(world, lesson)))
    throw new Refusal('Ещё не было ни одного занятия.');
  const client = world.people.find((person) => isCourseOf(course, person));
  // Without a matching person no message is written, yet the call still succeeds. unshift puts the
  // new request at the front of the list.
  if (client)
    world.messages.unshift({
      personId: client.id,
      id: world.newId(),
      recipientId: String(world.newId()),
      title: 'Оставьте отзыв',
      body: 'Репетитор просит оставить отзыв о занятиях.',
      date: toMoment(world.clock.now()),
      isRead: false,
      action: 'CLIENT_REVIEW',
      actionParams: JSON.stringify({ orderId }),
    });
  return accepted(null);
};

export const teacherProfileRoutes: Route[] = [
  forTeacher.get('/api/teacher/edit/info', editInfo),
  forTeacher.post('/api/teacher/edit', saveProfile),
  forTeacher.post('/api/teacher/edit/photo', changePhoto),
  forTeacher.post('/api/teacher/edit/certificate', addCertificate),
  forTeacher.post('/api/teacher/verify/document', verifyDocument),
  forTeacher.post('/api/teacher/uploadVideoPresentation', changeVideo),
  forTeacher.get('/api/teacher/rating', ({ world, teacher }) => toRating(world, teacher)),
  forTeacher.get('/api/teacher/profile/status', ({ world, person, teacher }) =>
    toProfileStatus(world, person, teacher),
  ),
  forTeacher.post('/api/teacher/review/response', answerReview),
  forTeacher.post('/api/teacher/reviewRequest', askForReview),
];

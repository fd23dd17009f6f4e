/*
 * Turns a stored teacher into the records that callers receive, from a short card to the editable
 * profile. The wider records build on the narrower: toMyInfo spreads toTeacherFull, which spreads
 * toTeacherShort, and keys written later replace earlier ones. Names, photos, area and phone
 * number come from the person who has the same id as the teacher. Data about an order is mixed in
 * only when an order id is given, and it decides whether the phone number is shown. Grades, counts
 * and review lists all start from publishedReviews, so unconfirmed reviews affect none of them.
 */
import type {
  ClientReviewData,
  EditableTeacher,
  MyInfo,
  OrderRelatedData,
  OrderRelatedTeacher,
  OrderRelation,
  TeacherEducation,
  TeacherFull,
  TeacherShort,
} from '../../src/api/records';
import { dayjs } from '../../src/app/dates';
import { DocumentVerificationStatus, OrderState, TeacherRequestStatus, TeacherStatus, UserPerk } from '../../src/enums';
import { byId } from '../find';
import { ageOf, experienceOf } from '../rules/matching';
import { relationOf } from '../rules/relations';
import { fullNameOf, type Relation, type Review, type Teacher, type World } from '../world';
import { addressOf } from './person';

/**
 * A review without a response has no response date, which comes out as an empty text.
 */
const toReviewDate = (day: string | null) => (day ? dayjs(day).format('DD.MM.YYYY') : '');

/**
 * A null goalAchievement is left out of both the sum and the divisor, so it doesn't pull the
 * average down: 5, 4 and 3 give 4, and a goal grade of 5 on top gives 17 / 4 = 4.25.
 */
export const gradeOf = (review: Review) => {
  const grades = [review.teacherCommunicationSkills, review.teacherPunctuality, review.teachingSkills];
  const given = review.goalAchievement === null ? grades : [...grades, review.goalAchievement];
  return given.reduce((sum, grade) => sum + grade, 0) / given.length;
};

export const toClientReview = (review: Review): ClientReviewData => ({
  id: review.id,
  date: toReviewDate(review.date),
  clientName: review.clientName,
  grade: gradeOf(review),
  review: review.review,
  response: review.response,
  responseDate: toReviewDate(review.responseDate),
  isConfirmed: review.isConfirmed,
  orderId: review.orderId,
  fewLessons: review.fewLessons,
  canEditResponse: review.canEditResponse,
});

/** What the public sees, oldest first. */
export const publishedReviews = ({ reviews }: World, { id }: Teacher) =>
  reviews
    .filter(({ teacherId, isConfirmed }) => teacherId === id && isConfirmed)
    .sort((one, other) => one.date.localeCompare(other.date));

/** The texts that the server makes of a subject's entry. */
const toTeachingSubjects = ({ profile }: Teacher) =>
  profile.teachingSubjects.map((subject) => ({
    ...subject,
    categoriesString: subject.categories.map(({ name }) => name).join(', '),
    comments: subject.pureComments,
  }));

/**
 * An education with no entry among the verifications gives undefined here and so counts as not
 * verified.
 */
const isDiplomaVerified = ({ diplomaVerifications }: Teacher, educationId: number) =>
  diplomaVerifications[educationId] === DocumentVerificationStatus.Approved;

/**
 * Where there is no institution record, one with id 0 is made from the name alone, with an empty
 * name if that is missing too. A division is treated the same way, except that no name gives null.
 * An empty speciality also becomes null.
 */
const toEducations = (teacher: Teacher): TeacherEducation[] =>
  teacher.profile.educations.map((education) => ({
    id: education.id,
    institution: education.institution ?? { id: 0, name: education.institutionName ?? '' },
    institutionDivision:
      education.institutionDivision ?? (education.divisionName ? { id: 0, name: education.divisionName } : null),
    speciality: education.speciality || null,
    graduationYear: education.graduationYear,
    isVerified: isDiplomaVerified(teacher, education.id),
  }));

/**
 * Each photo has a single stored size, so the plain and the large key carry the same address. A
 * path that is empty gives an empty address.
 */
export const toTeacherShort = (world: World, teacher: Teacher): TeacherShort => {
  const person = byId(world.people, teacher.id);
  const { profile } = teacher;
  // One list serves the star rating, the count and the last review, so the three agree. It is a
  // filtered copy, so sorting it leaves the world's own order alone.
  const reviews = publishedReviews(world, teacher);
  // The last entry is the newest because the list is sorted by date; with no reviews it is
  // undefined, and lastClientReview becomes null.
  const lastReview = reviews.at(-1);
  const photo = addressOf(world, person.photo);
  const photoSquare = addressOf(world, person.photoSquare);
  const area = byId(world.areas, person.areaId);
  return {
    id: teacher.id,
    firstName: person.firstName,
    patrName: person.patrName,
    statusName: (profile.isStatusDisplay && profile.teacherStatus?.name) || '',
    age: ageOf(world, teacher),
    experience: experienceOf(world, teacher),
    starRating: reviews.length ? reviews.reduce((sum, review) => sum + gradeOf(review), 0) / reviews.length : 0,
    reviewCount: reviews.length,
    isVerified: teacher.personVerification === DocumentVerificationStatus.Approved,
    area: { id: area.id, name: area.name },
    photoPath: photo,
    photoPathLarge: photo,
    photoPathSquare: photoSquare,
    photoPathSquareLarge: photoSquare,
    presentationVimeoLink: addressOf(world, teacher.video),
    lessonDuration: profile.lessonDuration,
    isHomeLessons: profile.isHomeLessons,
    isExternalLessons: profile.isExternalLessons,
    isRemoteLessons: profile.isRemoteLessons,
    sex: teacher.sex,
    lastVisited: teacher.lastVisited,
    lastClientReview: lastReview ? { grade: gradeOf(lastReview), review: lastReview.review } : null,
    educations: toEducations(teacher),
    teachingSubjects: toTeachingSubjects(teacher),
  };
};

/**
 * The relation may be missing, when the teacher has had nothing to do with the order. The flags
 * that come from it are then false, the request fields null, and the order's own date stands in
 * for the relevance date.
 */
const toOrderRelation = (world: World, teacher: Teacher, orderId: number, relation?: Relation): OrderRelation => {
  const isUnsuitable = Boolean(relation?.isUnsuitableForClient || relation?.isUnsuitableForTeacher);
  // A rejected response no longer counts as a request, yet its id and viewed date are still passed
  // on below.
  const isRequested = Boolean(relation?.response && relation.response.status !== TeacherRequestStatus.Rejected);
  // This perk stands in for a request: with it, a teacher who has no relation to an order in
  // progress is appointable, though isRequested is false. Being taken already or unsuitable for
  // either side still rules the appointment out.
  const answersAtOnce = byId(world.people, teacher.id).perks.includes(UserPerk.AvailableTeacherEnabled);
  return {
    isAppointed: Boolean(relation?.taken),
    isPreviouslyAppointed: relation?.isPreviouslyAppointed ?? false,
    isRequested,
    isPreferred: relation?.isPreferred ?? false,
    isAppointable:
      byId(world.orders, orderId).state === OrderState.InProgress &&
      (isRequested || answersAtOnce) &&
      !relation?.taken &&
      !isUnsuitable,
    isUnsuitable,
    isUnsuitableForClient: relation?.isUnsuitableForClient ?? false,
    isUnsuitableForTeacher: relation?.isUnsuitableForTeacher ?? false,
    teacherRequestId: relation?.response?.id ?? null,
    relevanceDate: relation?.relevanceDate ?? byId(world.orders, orderId).date,
    requestViewedDate: relation?.response?.viewedDate ?? null,
  };
};

/** What a teacher's record also carries when the call names an order. */
export const toOrderRelatedData = (world: World, teacher: Teacher, orderId: number): OrderRelatedData => {
  // The same relation feeds the order flags and the phone number, which stays null until the
  // relation is taken.
  const relation = relationOf(world, orderId, teacher.id);
  return {
    orderData: toOrderRelation(world, teacher, orderId, relation),
    isAvailable: teacher.isAvailable,
    cellPhone: relation?.taken ? byId(world.people, teacher.id).phoneNumber : null,
  };
};

/**
 * Adds the last and full name, which the short card leaves out. Here orderId is required, so the
 * order data is present in each result.
 */
export const toOrderRelatedTeacher = (world: World, teacher: Teacher, orderId: number): OrderRelatedTeacher => {
  const person = byId(world.people, teacher.id);
  return {
    ...toTeacherShort(world, teacher),
    ...toOrderRelatedData(world, teacher, orderId),
    lastName: person.lastName,
    fullName: fullNameOf(person),
  };
};

export const toTeacherFull = (world: World, teacher: Teacher, orderId?: number): TeacherFull => {
  const person = byId(world.people, teacher.id);
  // An id of 0 counts as no order. Spreading the undefined that results adds no keys, and the
  // phone number below falls back to an empty text.
  const related = orderId ? toOrderRelatedData(world, teacher, orderId) : undefined;
  return {
    ...toTeacherShort(world, teacher),
    ...related,
    lastName: person.lastName,
    information: teacher.profile.information,
    presentationVideoYoutubeId: '',
    // A phone shows only after contacts were exchanged.
    user: { phoneNumber: related?.cellPhone ?? '' },
    certificates: toCertificates(world, teacher),
    teachingPlaces: teacher.profile.teachingPlaces.map((place) => ({
      ...place,
      districtName: place.metro?.name ?? '',
    })),
    clientReviews: publishedReviews(world, teacher).map(toClientReview),
  };
};

/**
 * Each certificate is copied before its path becomes an address, so the stored profile keeps the
 * bare path. The functions above can use this constant because they run only after the module has
 * loaded.
 */
const toCertificates = (world: World, { profile }: Teacher) =>
  profile.certificates.map((certificate) => ({ ...certificate, imageUrl: addressOf(world, certificate.imageUrl) }));

/** The profile as its teacher edits it. */
export const toEditableTeacher = (world: World, teacher: Teacher): EditableTeacher => {
  // The stored profile is spread first, so the subjects, educations and certificates prepared
  // below replace the raw ones. Unlike toEducations, the educations here keep their stored fields,
  // such as institutionName, for editing.
  const person = byId(world.people, teacher.id);
  return {
    ...teacher.profile,
    firstName: person.firstName,
    patrName: person.patrName,
    lastName: person.lastName,
    experience: experienceOf(world, teacher),
    photoPathSquareLarge: addressOf(world, person.photoSquare),
    showOnMap: person.settings.showOnMap,
    area: byId(world.areas, person.areaId),
    teachingSubjects: toTeachingSubjects(teacher),
    educations: teacher.profile.educations.map((education) => ({
      ...education,
      isVerified: isDiplomaVerified(teacher, education.id),
    })),
    certificates: toCertificates(world, teacher),
  };
};

/** The profile as its teacher reads it. */
export const toMyInfo = (world: World, teacher: Teacher): MyInfo => ({
  ...toTeacherFull(world, teacher),
  user: { phoneNumber: byId(world.people, teacher.id).phoneNumber },
  status: teacher.profile.teacherStatus?.id ?? TeacherStatus.NOT_SET,
  personVerificationState: teacher.personVerification,
  statusVerificationState: teacher.statusVerification,
  educations: toEducations(teacher).map((education) => ({
    ...education,
    verificationState: teacher.diplomaVerifications[education.id] ?? DocumentVerificationStatus.NotSet,
  })),
});

/*
 * Flattens a teacher's record into the data of a card, with one shape for whole profiles and
 * catalogue records alike. Both kinds share the common fields; a profile adds its own, while a
 * catalogue record gets nulls under the same keys. The subjects are filled in last, either all of
 * them or only the one an order is about. All of this runs inside `getCard`, so the helpers may
 * throw on a damaged record and the caller still gets an answer, with null for the card.
 */
import type { CatalogueTeacher, TeacherFull } from '../../../api/records/teacherSearch';
import { buildOrFallBack } from '../../tools/failure';
import { valueIsArrayAndHasLength, valueIsNumber } from '../../tools/values';
import { keptBoolean, keptList, keptNumber, keptText } from './kept';
import {
  getCertificate,
  getEducation,
  getReview,
  getTeacherCardDataTeachingPlaces,
  getTeacherCardDataTeachingSubject,
} from './parts';
import {
  getTeacherCardDataAppointingInformationText,
  getTeacherCardDataInformationText,
  getTeacherCardDataTags,
  getTeacherCardUserStatusText,
} from './texts';

/**
 * Null and undefined both mean that the user's area is not known; the card then holds null.
 */
type AreaId = number | null | undefined;

const getArea = ({ area }: CatalogueTeacher) => {
  const areaId = keptNumber(area?.id);
  const areaName = keptText(area?.name);
  // Id and name are kept as a pair: an area with an id but no name gives null for both, so a
  // reader who finds one can count on the other.
  return areaId === null || areaName === null ? { areaId: null, areaName: null } : { areaId, areaName };
};

/** Told only of a teacher who has subjects to teach. */
const getTeaching = (teacher: CatalogueTeacher) => {
  // An empty list counts as no subjects: a record with 12 years of experience and `[]` still gives
  // null for all three fields.
  const teaches = valueIsArrayAndHasLength(teacher.teachingSubjects);
  return {
    lessonDuration: teaches ? keptNumber(teacher.lessonDuration) : null,
    statusName: teaches ? keptText(teacher.statusName) : null,
    experience: teaches ? keptNumber(teacher.experience) : null,
  };
};

/** What every teacher's record tells, that of the catalogue included. */
const getCommonFields = (teacher: CatalogueTeacher & { information?: string }, userAreaId: AreaId) => ({
  orderData: teacher.orderData ?? null,
  isAvailable: teacher.isAvailable === true,
  teacherId: teacher.id,
  information: getTeacherCardDataInformationText(teacher),
  age: keptNumber(teacher.age),
  userAreaId: keptNumber(userAreaId),
  ...getArea(teacher),
  isHomeLessons: keptBoolean(teacher.isHomeLessons),
  isRemoteLessons: keptBoolean(teacher.isRemoteLessons),
  isExternalLessons: keptBoolean(teacher.isExternalLessons),
  firstName: keptText(teacher.firstName),
  patrName: keptText(teacher.patrName),
  photoPath: keptText(teacher.photoPath),
  photoPathLarge: keptText(teacher.photoPathLarge),
  photoPathSquare: keptText(teacher.photoPathSquare),
  photoPathSquareLarge: keptText(teacher.photoPathSquareLarge),
  presentationVimeoLink: keptText(teacher.presentationVimeoLink),
  lastVisited: keptText(teacher.lastVisited),
  starRating: keptNumber(teacher.starRating),
  reviewCount: keptNumber(teacher.reviewCount),
  ...getTeaching(teacher),
  appointingInformationText: getTeacherCardDataAppointingInformationText({
    teacherIsAvailable: teacher.isAvailable,
    orderData: teacher.orderData,
  }),
  sex: teacher.sex,
  userStatusText: getTeacherCardUserStatusText(teacher),
});

/** What only a whole profile tells. */
const getProfileFields = (teacher: TeacherFull, userAreaId: AreaId) => ({
  cellPhone: keptText(teacher.user?.phoneNumber) ?? keptText(teacher.cellPhone),
  presentationVideoYoutubeId: keptText(teacher.presentationVideoYoutubeId),
  certificates: keptList(teacher.certificates, getCertificate),
  educations: keptList(teacher.educations, getEducation),
  teachingPlaces: valueIsArrayAndHasLength(teacher.teachingPlaces)
    ? getTeacherCardDataTeachingPlaces(teacher.teachingPlaces)
    : null,
  lastName: keptText(teacher.lastName),
  clientReviews: keptList(teacher.clientReviews, getReview),
  tags: getTeacherCardDataTags(teacher, userAreaId),
});

/**
 * Derived from the function, so a field added there also becomes part of `TeacherCardData` and is
 * demanded of `NO_PROFILE_FIELDS`.
 */
type ProfileFields = ReturnType<typeof getProfileFields>;

/**
 * Stands in for the profile fields on a card made from a catalogue record. The mapped type makes
 * the compiler reject a forgotten key, which would otherwise be undefined on the card instead of
 * null.
 */
const NO_PROFILE_FIELDS: { readonly [Field in keyof ProfileFields]: null } = {
  cellPhone: null,
  presentationVideoYoutubeId: null,
  certificates: null,
  educations: null,
  teachingPlaces: null,
  lastName: null,
  clientReviews: null,
  tags: null,
};

type SubjectCard = ReturnType<typeof getTeacherCardDataTeachingSubject>;

/**
 * At most one of the first two fields is filled: the list when no order is given, the single
 * subject when there is one.
 */
type SubjectFields = {
  /**
   * Null also when the teacher has no subjects, never an empty list.
   */
  teachingSubjects: SubjectCard[] | null;
  /** The one subject that the order is about. */
  teachingSubjectAsFromOrder: SubjectCard | null;
  /**
   * Holds the comments of the order's subject, whose own card has null in `pureComments`, so they
   * are found in one place only.
   */
  pureCommentsFromTeachingSubjectAsFromOrder: string | null;
};

/**
 * Passes no options, so every subject's card keeps its `pureComments`.
 */
const getAllSubjects = ({ teachingSubjects }: CatalogueTeacher): SubjectFields => ({
  teachingSubjects: keptList(teachingSubjects, (subject) => getTeacherCardDataTeachingSubject(subject)),
  teachingSubjectAsFromOrder: null,
  pureCommentsFromTeachingSubjectAsFromOrder: null,
});

/**
 * A teacher without the order's subject gets null in all three fields; there is no return to the
 * whole list. Seeking subject 8 among 5 and 9 therefore shows no subject at all.
 */
const getSubjectOfOrder = ({ teachingSubjects }: CatalogueTeacher, subjectId: number): SubjectFields => {
  // A missing list is tolerated, but an entry without `subject` throws here, and `getCard` then
  // gives no card.
  const teachingSubject = teachingSubjects?.find(({ subject }) => subject.id === subjectId);
  return {
    teachingSubjects: null,
    teachingSubjectAsFromOrder: teachingSubject
      ? getTeacherCardDataTeachingSubject(teachingSubject, { withPureComments: false })
      : null,
    pureCommentsFromTeachingSubjectAsFromOrder: keptText(teachingSubject?.pureComments),
  };
};

/** A teacher as a card shows him: every field can be shown as it is, or is null. */
export type TeacherCardData = ReturnType<typeof getCommonFields> &
  SubjectFields & { [Field in keyof ProfileFields]: ProfileFields[Field] | null };

type Card = { teacherCardData: TeacherCardData | null };

/** A record that cannot be read gives no card rather than half of one. */
const getCard = <Teacher>(teacher: Teacher | null | undefined, build: (teacher: Teacher) => TeacherCardData): Card => ({
  teacherCardData: teacher ? buildOrFallBack(() => build(teacher), null) : null,
});

type FromTeacher = { teacher: TeacherFull | null | undefined; userAreaId?: AreaId };

/**
 * The three groups of fields are built in one go, so an exception that escapes any of them costs
 * the whole card. Damaged teaching places don't, as they have a fallback of their own.
 */
export const getTeacherCardDataFromTeacher = ({ teacher, userAreaId }: FromTeacher) =>
  getCard(teacher, (profile) => ({
    ...getCommonFields(profile, userAreaId),
    ...getProfileFields(profile, userAreaId),
    ...getAllSubjects(profile),
  }));

type FromRelatedTeacher = { orderRelatedTeacherFull: TeacherFull | null | undefined; userAreaId?: AreaId };

/**
 * An order's teacher is read as a whole profile; only the name of the input differs.
 */
export const getTeacherCardDataFromOrderRelatedTeacherFull = ({
  orderRelatedTeacherFull,
  userAreaId,
}: FromRelatedTeacher) => getTeacherCardDataFromTeacher({ teacher: orderRelatedTeacherFull, userAreaId });

type FromTeacherShort = {
  teacherShort: CatalogueTeacher | null | undefined;
  userAreaId?: AreaId;
  /**
   * Decides which subjects the card shows: a number picks the one subject, while null or nothing
   * lists them all.
   */
  subjectIdFromOrder?: number | null;
};

/**
 * Even if the record happens to carry a profile field, such as a last name, the card shows null
 * for it, because nothing is copied from the record unasked.
 */
export const getTeacherCardDataFromTeacherShort = ({
  teacherShort,
  userAreaId,
  subjectIdFromOrder,
}: FromTeacherShort) =>
  getCard(teacherShort, (teacher) => ({
    ...getCommonFields(teacher, userAreaId),
    ...NO_PROFILE_FIELDS,
    ...(valueIsNumber(subjectIdFromOrder) ? getSubjectOfOrder(teacher, subjectIdFromOrder) : getAllSubjects(teacher)),
  }));

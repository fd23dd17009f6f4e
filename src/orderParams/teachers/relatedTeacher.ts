// What an order's list of teachers tells of each.

import type {
  OrderRelatedTeacher,
  TeacherShort,
  TeachingPlace,
  TeachingSubject,
} from '../../api/records/teacherSearch';
import { AwayConditions, type LessonPlace, TeacherStatus } from '../../enums';
import { SUBJECT_ADDITION_IDS } from '../constants';
import {
  isAtPupilLessonPlace,
  isAtTeacherLessonPlace,
  isOnlyRemoteLessonPlace,
  isRemoteLessonPlace,
} from '../places/lessonPlaces';
import { getNumEnding } from '../texts/numEnding';
import { buildOrFallBack } from '../tools/failure';
import { valueIsNumber } from '../tools/values';
import { getExperienceTag, getReviewsTag, ONLY_ONLINE_TAG } from './teacherTags';

/**
 * `status` is optional: without it the tag is the record's `statusName`.
 */
type TaggedTeacher = Pick<
  TeacherShort,
  'teachingSubjects' | 'statusName' | 'isRemoteLessons' | 'area' | 'experience' | 'reviewCount'
> & { status?: TeacherStatus };

const getStatusTag = ({ status, statusName }: TaggedTeacher) => {
  // A self-employed teacher gets no status tag even when `statusName` is filled, as with
  // "Частный".
  if (status === TeacherStatus.SELF_EMPLOYED_TEACHER) return null;
  return status === TeacherStatus.SCHOOL_TEACHER ? 'Школьный учитель' : statusName;
};

/**
 * May throw on a damaged record, so call it through `getTagsFromTeacherShort`, which then gives an
 * empty list.
 */
const getTags = (teacher: TaggedTeacher, userAreaId: number | null | undefined) => {
  // Looks through all subjects, not just the order's, and gives one tag however many of them have
  // the addition.
  const preparesFor = (additionId: number) =>
    teacher.teachingSubjects.some(({ additions }) => additions.some(({ id }) => id === additionId));
  // With the user's area unknown nobody counts as being from elsewhere.
  const isFromOtherArea = () => valueIsNumber(userAreaId) && teacher.area.id !== userAreaId;

  // The order here is the order on the screen. Conditions that fail leave false or null, which
  // `flatMap` drops by putting an empty list in their place.
  return [
    preparesFor(SUBJECT_ADDITION_IDS.EGE) && 'ЕГЭ',
    preparesFor(SUBJECT_ADDITION_IDS.OGE) && 'ОГЭ',
    getStatusTag(teacher),
    teacher.isRemoteLessons && isFromOtherArea() && ONLY_ONLINE_TAG,
    getExperienceTag(teacher.experience),
    getReviewsTag(teacher.reviewCount),
  ].flatMap((tag) => tag || []);
};

/** A teacher of another area who teaches online is marked; on a teacher's card it is one of the same area. */
export const getTagsFromTeacherShort = ({
  teacherShort,
  userAreaId,
}: {
  teacherShort: TaggedTeacher;
  userAreaId?: number | null;
}) => buildOrFallBack(() => getTags(teacherShort, userAreaId), []);

type TeacherWithPrices = Pick<OrderRelatedTeacher, 'isRemoteLessons' | 'isExternalLessons' | 'isHomeLessons'> & {
  teachingSubjects: readonly (Pick<TeachingSubject, 'price' | 'priceExternal' | 'priceRemote'> & {
    subject: { id: number };
  })[];
};

/**
 * A null `subjectId` equals no subject's id, so it leads to no price.
 */
type PriceInput = { orderRelatedTeacher: TeacherWithPrices; lessonPlace: LessonPlace; subjectId: number | null };

const getPrice = ({ orderRelatedTeacher: teacher, lessonPlace, subjectId }: PriceInput) => {
  const prices = teacher.teachingSubjects.find(({ subject }) => subject.id === subjectId);
  if (!prices) return null;
  // Comes before the prices in person: for a place that counts as remote, a teacher who works
  // online is priced at once by `priceRemote`.
  if (isRemoteLessonPlace(lessonPlace) && teacher.isRemoteLessons) return prices.priceRemote;
  // Stops an order for online lessons only from getting a price in person when the teacher does
  // not teach online.
  if (!isAtPupilLessonPlace(lessonPlace) && !isAtTeacherLessonPlace(lessonPlace)) return null;
  if (teacher.isExternalLessons) return prices.priceExternal;
  // Reached when he does not travel, so even an order at the pupil's shows the price at the
  // teacher's, if he teaches there.
  return teacher.isHomeLessons ? prices.price : null;
};

/** The price of the order's lessons. Of lessons in person the price at the pupil's comes first, wherever they are. */
export const getPriceTextFromOrderRelatedTeacher = (input: PriceInput) => {
  const price = buildOrFallBack(() => getPrice(input), null);
  // A price of 0 gives no text, just like a missing one; 1000 gives "от 1000 ₽".
  return price ? `от ${price} ₽` : null;
};

type Place = Pick<TeachingPlace, 'metro' | 'districtName' | 'awayConditions' | 'awayConditionsTime'>;

const getTravelText = ({ awayConditions, awayConditionsTime, districtName }: Place) => {
  // The other conditions, such as `ANY_AREA`, have no text, nor has a conditional journey without
  // a time in minutes.
  if (awayConditions !== AwayConditions.WITH_CONDITIONS || !valueIsNumber(awayConditionsTime)) return null;
  // The noun must agree with the number: 30 takes the third form, "30 минут".
  const minutes = getNumEnding(awayConditionsTime, ['минута', 'минуты', 'минут']);
  return `Готов выезжать: ${awayConditionsTime} ${minutes} от ${districtName}`;
};

type PlaceInput = {
  orderRelatedTeacher: { teachingPlaces?: readonly Place[] | null };
  districtId?: number | null;
  lessonPlace: LessonPlace;
};

const getPlace = ({ orderRelatedTeacher: { teachingPlaces }, districtId, lessonPlace }: PlaceInput) => {
  if (isOnlyRemoteLessonPlace(lessonPlace)) return null;
  // `districtId` is compared with station ids. The check of `metro` lets places without a station
  // be passed over, and an empty or missing list yields undefined, which the caller treats like
  // null.
  return teachingPlaces?.find(({ metro }) => metro && metro.id === districtId) ?? teachingPlaces?.[0];
};

/** Where the teacher lives and how far he travels, by his place at the order's station or else by his first one. */
export const getTeachingPlaceAndAwayConditionsTimeTextsFromOrderRelatedTeacher = (input: PlaceInput) => {
  // A null entry in the list throws inside `getPlace`; the fallback turns that into no place,
  // hence two null texts.
  const place = buildOrFallBack(() => getPlace(input), null);
  return {
    teachingPlaceText: place ? `Живет: ${place.districtName}` : null,
    awayConditionsTimeText: place ? getTravelText(place) : null,
  };
};

/*
 * Decides which teachers suit a set of filter values, and turns an order into such values so that
 * catalogue searches and orders go through the same test. A search walks the teachers in their
 * stored order, drops those hidden from results, and asks of the rest whether the person fits and
 * whether at least one of his subjects does. A subject fits through its priced places, which are
 * worked out afresh on each call. Nothing here changes the world, and ages and experience follow
 * its clock.
 */
import type { FilterParams } from '../../src/api/records';
import { LessonPlace, TeacherStatus } from '../../src/enums';
import { DEFAULT_FILTER_PARAMS } from '../../src/orderParams/constants';
import { byId } from '../find';
import type { Order, Teacher, World } from '../world';

/**
 * Counts whole years only: with the clock at 2026-03-10, a day of 2000-03-11 gives 25, and one of
 * 2000-03-10 gives 26.
 */
const yearsSince = ({ clock }: World, day: string) => clock.now().diff(day, 'year');

export const ageOf = (world: World, { profile }: Teacher) => yearsSince(world, profile.birthDate);
export const experienceOf = (world: World, { profile }: Teacher) => yearsSince(world, profile.teachingStartDate);

/**
 * Both ends are inclusive. A bound of null, undefined or 0 leaves its side open, so a maximum of 0
 * means no maximum.
 */
const isBetween = (value: number, least: number | null | undefined, most: number | null | undefined) =>
  value >= (least || 0) && value <= (most || Number.POSITIVE_INFINITY);

/**
 * An empty list of ids is met by anything, which is how a filter without additions or divisions
 * lets every subject through.
 */
const includesAll = (items: readonly { id: number }[], ids: readonly number[]) =>
  ids.every((id) => items.some((item) => item.id === id));

/** The prices of a teacher's subject by place, for a lesson of the filter's length; only places he offers. */
export const offers = (world: World, teacher: Teacher, subject: Teacher['profile']['teachingSubjects'][number]) => {
  const { profile } = teacher;
  return [
    { place: LessonPlace.AT_PUPIL, isOffered: profile.isExternalLessons, price: subject.priceExternal },
    { place: LessonPlace.AT_TEACHER, isOffered: profile.isHomeLessons, price: subject.price },
    { place: LessonPlace.REMOTE, isOffered: profile.isRemoteLessons, price: subject.priceRemote },
  ]
    .filter(({ isOffered, price }) => isOffered && price > 0)
    .map((offer) => ({ ...offer, areaId: byId(world.people, teacher.id).areaId }));
};

/** The one rule for who suits: the catalogue, its counts and an order's suitable teachers all follow it. */
export const isFound = (world: World, teacher: Teacher, filter: FilterParams) => {
  // One subject has to meet all the subject conditions by itself, and one of its places has to
  // meet place, area and price together; a cheap remote lesson can't make up for a dear one at
  // home. With no length in the filter, 900 for 45 minutes is compared as 900 * 60 / 45 = 1200.
  const { profile } = teacher;
  // Places are bit flags, so a filter may hold several at once and an offer needs just one bit in
  // common. An unset place would match nothing under the mask, hence the fallback to all three.
  const place = filter.lessonPlace || LessonPlace.AT_PUPIL_AT_TEACHER_REMOTE;
  return (
    (!(filter.sex === 1 || filter.sex === 2) || teacher.sex === filter.sex) &&
    isBetween(ageOf(world, teacher), filter.minAge, filter.maxAge) &&
    isBetween(experienceOf(world, teacher), filter.minExperience, filter.maxExperience) &&
    (!filter.teacherStatusIds.length ||
      filter.teacherStatusIds.includes(profile.teacherStatus?.id ?? TeacherStatus.NOT_SET)) &&
    profile.teachingSubjects.some(
      (subject) =>
        (!filter.subjectId || subject.subject.id === filter.subjectId) &&
        (!filter.pupilCategoryId || includesAll(subject.categories, [filter.pupilCategoryId])) &&
        includesAll(subject.additions, filter.additionIds) &&
        includesAll(subject.divisions, filter.divisionIds) &&
        offers(world, teacher, subject).some(
          (offer) =>
            (place & offer.place) !== 0 &&
            (!filter.areaId ||
              offer.areaId === filter.areaId ||
              (offer.place === LessonPlace.REMOTE && filter.searchRemoteFromOtherAreas)) &&
            isBetween(
              (offer.price * (filter.lessonDuration || 60)) / profile.lessonDuration,
              filter.minPricePerHour,
              filter.maxPricePerHour,
            ),
        ),
    )
  );
};

/** In the order of the catalogue, without those who have left it. */
export const findTeachers = (world: World, filter: FilterParams) =>
  world.teachers.filter(
    (teacher) => byId(world.people, teacher.id).settings.showInResults && isFound(world, teacher, filter),
  );

/**
 * The defaults come first so that the order's own values override them, and fields that an order
 * doesn't have still get a value.
 */
export const filterOf = ({ params }: Order): FilterParams => ({
  ...DEFAULT_FILTER_PARAMS,
  subjectId: params.subjectId,
  lessonPlace: params.lessonPlace,
  minPricePerHour: params.minPrice,
  maxPricePerHour: params.maxPrice,
  pupilCategoryId: params.pupilCategoryId,
  minAge: params.minAge,
  maxAge: params.maxAge,
  teacherStatusIds: params.teacherStatusIds,
  minExperience: params.minExperience,
  maxExperience: params.maxExperience,
  areaId: params.areaId,
  closestDistrictIds: params.districtId ? [params.districtId] : [],
  sex: params.teacherSex,
  additionIds: params.subjectAdditionIds,
  divisionIds: params.subjectDivisionIds,
  lessonDuration: params.lessonDuration,
});

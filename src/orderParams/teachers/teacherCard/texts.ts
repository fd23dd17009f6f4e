/*
 * Makes the short texts of a teacher's card: his text about himself, the tags, the note on the
 * phone and the last visit. The functions don't depend on one another and keep no state. A missing
 * value gives null, or simply no tag. Only the building of tags catches errors, which it logs.
 */
import type { OrderRelation, TeacherShort } from '../../../api/records/teacherSearch';
import { dayjs } from '../../../app/dates';
import { valueIsNumber, valueIsString } from '../../tools/values';
import { getExperienceTag, getReviewsTag, ONLY_ONLINE_TAG } from '../teacherTags';

/** The teacher's text about himself is stored with its tags in square brackets, often with empty paragraphs. */
export const getTeacherCardDataInformationText = ({ information }: { information?: string | null }) =>
  valueIsString(information)
    ? information.replace(/\[([^\]]+)\]/g, '<$1>').replace(/<[^/>][^>]*>&nbsp;<\/[^>]+>/g, '')
    : null;

/**
 * Compares without regard to case or outer blanks, but returns an unlisted status as it was
 * stored. A missing one falls to the default and is skipped by addTag.
 */
const getStatusTag = (statusName: string | null | undefined) => {
  switch (statusName?.trim().toLowerCase()) {
    case 'частный преподаватель':
      return null;
    case 'школьный преподаватель':
      return 'Школьный учитель';
    default:
      return statusName;
  }
};

type TaggedTeacher = Pick<
  TeacherShort,
  'teachingSubjects' | 'isRemoteLessons' | 'area' | 'experience' | 'statusName' | 'reviewCount'
>;

/** An area's own teacher who teaches online only is marked; a teacher of another area is not. */
export const getTeacherCardDataTags = (teacher: TaggedTeacher, areaId: number | null | undefined) => {
  const tags: string[] = [];
  const addTag = (tag: string | null | undefined) => {
    if (tag) tags.push(tag);
  };

  try {
    for (const { additions, divisions } of teacher.teachingSubjects ?? []) {
      for (const { name } of additions ?? []) addTag(name === 'ОГЭ (ГИА)' ? 'ОГЭ' : name);
      for (const { name } of divisions ?? []) addTag(name);
    }
    // Without the number check, a missing areaId would equal the missing area of a teacher,
    // undefined on both sides, and give the tag.
    if (teacher.isRemoteLessons && valueIsNumber(areaId) && teacher.area?.id === areaId) addTag(ONLY_ONLINE_TAG);
    addTag(getExperienceTag(teacher.experience));
    addTag(getStatusTag(teacher.statusName));
    addTag(getReviewsTag(teacher.reviewCount));
    return [...new Set(tags)].map((tag) => tag.trim());
  } catch (error) {
    console.error(error);
    // Returns what was gathered before the failure, just as it was collected.
    return tags;
  }
};

type Availability = {
  teacherIsAvailable: boolean | null | undefined;
  orderData: Partial<OrderRelation> | null | undefined;
};

export const getTeacherCardDataAppointingInformationText = ({ teacherIsAvailable, orderData }: Availability) => {
  if (orderData?.isAppointed || orderData?.isPreviouslyAppointed) return 'Ваш телефон доступен репетитору';
  return teacherIsAvailable || orderData?.isRequested ? 'Телефон доступен сразу' : null;
};

const MINUTES_ONLINE = 20;

/** When the teacher was last seen. */
export const getTeacherCardUserStatusText = ({ lastVisited }: { lastVisited?: string | null }) => {
  const visit = dayjs(lastVisited);
  // dayjs(undefined) is the current moment and valid, so without the string check a teacher with
  // no lastVisited would show as online.
  if (!valueIsString(lastVisited) || !visit.isValid()) return null;

  const now = dayjs();
  // diff cuts to whole minutes, so 20 minutes and 59 seconds still pass. A visit ahead of the
  // clock gives a negative number and passes too.
  if (now.diff(visit, 'minute') <= MINUTES_ONLINE) return 'Сейчас в сети';
  const day = visit.isSame(now, 'day') ? 'сегодня' : visit.format('DD.MM.YYYY');
  return `Был(-а) в сети ${day} в ${visit.format('HH:mm')}`;
};

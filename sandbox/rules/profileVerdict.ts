/*
 * Tells a teacher which sections of his profile are unfinished, with a message for each gap. Every
 * section is judged on its own, and the whole is valid only when all of them are.
 */
import type { TeacherValidationGroup, TeacherValidationResult } from '../../src/api/records';
import { byId } from '../find';
import type { Teacher, World } from '../world';
import { offers } from './matching';

/** Roubles for a lesson in person and online. */
export const minLessonPrice = 500;
export const minRemoteLessonPrice = 400;

/**
 * Callers pass "condition && text", so a condition that doesn't hold arrives as false and is
 * dropped. A section left without messages is valid.
 */
const group = (...messages: (string | false)[]): TeacherValidationGroup => {
  const given = messages.filter((message) => message !== false);
  return { valid: given.length === 0, messages: given };
};

/** What the profile still lacks, by its sections. */
export const profileVerdict = (world: World, teacher: Teacher): TeacherValidationResult => {
  const { teachingSubjects, educations, teachingPlaces, isHomeLessons, isExternalLessons } = teacher.profile;
  // A price counts only for a place that the teacher offers: a subject priced for remote lessons
  // alone is listed here while he has those switched off.
  const withoutPrice = teachingSubjects.filter((subject) => offers(world, teacher, subject).length === 0);
  const groups = {
    photo: group(!byId(world.people, teacher.id).photo && 'Загрузите фотографию.'),
    teachingSubjects: group(
      teachingSubjects.length === 0 && 'Добавьте хотя бы один предмет.',
      withoutPrice.length > 0 &&
        `Укажите стоимость занятий: ${withoutPrice.map(({ subject }) => subject.name).join(', ')}.`,
    ),
    educations: group(educations.length === 0 && 'Укажите образование.'),
    teachingPlaces: group(
      (isHomeLessons || isExternalLessons) && teachingPlaces.length === 0 && 'Укажите адрес, где вы проводите занятия.',
    ),
  };
  return { valid: Object.values(groups).every(({ valid }) => valid), groups };
};

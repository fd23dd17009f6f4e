/*
 * Turns each teacher's profile into a ready order filter, keyed by the teacher's id. The subjects
 * come from the profile with nothing narrowed down, and the region comes from the person who has
 * the same id, or is 1 when there is no such person.
 */
import type { RemoteOrdersFilter } from '../../src/api/records';
import { LessonPlace } from '../../src/enums';
import type { Person } from './people';
import type { Teacher } from './teachers';

/**
 * Must match the id of the beginner in people.ts. A lookup by this id gives undefined, which
 * stands for never having searched.
 */
const BEGINNER = 6;

/** The filter of new orders that each teacher searched with last; all are switched off. */
export const createOrdersFilters = (teachers: Teacher[], people: Person[]) =>
  new Map<number, RemoteOrdersFilter>(
    teachers
      .filter(({ id }) => id !== BEGINNER)
      .map(({ id, profile }) => [
        id,
        {
          searchingSubjects: profile.teachingSubjects.map(({ subject }) => ({
            subjectId: subject.id,
            subject: { id: subject.id, name: subject.name },
            divisionIds: [],
            additionIds: [],
            categoryIds: [],
            knowledgeLevelIds: [],
            divisions: [],
            additions: [],
            categories: [],
          })),
          districts: [],
          areaId: people.find((person) => person.id === id)?.areaId ?? 1,
          filterEnabled: false,
          lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER_REMOTE,
          minPrice: null,
          maxPrice: null,
          searchRemoteFromAllAreas: true,
          sexAgeEtcFilterIsEnabled: false,
          subscribeForMatches: null,
        },
      ]),
  );

export const DEFAULT_MIN_PRICE_PER_HOUR = 0;
export const DEFAULT_MAX_PRICE_PER_HOUR = 5000;

/** The ages of teachers from group to group: each group ends where the next one starts. */
export const DEFAULT_MIN_AGE = 16;
export const FIRST_MIN_MAX_AGE_GROUP_MAX_AGE = 25;
export const SECOND_MIN_MAX_AGE_GROUP_MAX_AGE = 50;
export const DEFAULT_MAX_AGE = 90;

export const DEFAULT_MIN_EXPERIENCE = 0;
export const DEFAULT_MAX_EXPERIENCE = 50;

/** In minutes. */
export const MIN_LESSON_DURATION = 30;
export const MAX_LESSON_DURATION = 180;

import type { Lesson } from '../../api';

/** A lesson that can be paid by itself, as the teacher or the client knows it. */
export type PayableLesson = Pick<Lesson, 'id' | 'date' | 'timeFrom' | 'timeTo' | 'price' | 'paymentStatus'>;

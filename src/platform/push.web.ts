import type { PhonePush } from './push.types';

/** A page gets no push messages. */
export const phonePush: PhonePush | undefined = undefined;

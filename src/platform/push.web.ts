import type { PhonePush } from './pushTypes';

/** A page gets no push messages. */
export const phonePush: PhonePush | undefined = undefined;

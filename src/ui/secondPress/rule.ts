/** People press twice, half a second apart, and a little more on a busy phone. */
export const MOMENT = 600;

/** The second press may fall so far beside the first. */
export const REACH = 30;

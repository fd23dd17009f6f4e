/** People press twice, half a second apart. */
export const MOMENT = 500;

/** The second press may fall so far beside the first. */
export const REACH = 30;

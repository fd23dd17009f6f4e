/** A phone's table is touched, or read by the system's own gestures. */
export const useTableKeys = (): object => noKeys;

const noKeys = {};

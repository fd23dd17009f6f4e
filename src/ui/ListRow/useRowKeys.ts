/** A phone's list is touched, or read by the system's own gestures. */
export const useRowKeys = (): object => noKeys;

const noKeys = {};

import type { SwipeBackProps } from './SwipeBack.types';

/** Android and browsers have a way back of their own. */
export const SwipeBack = ({ children }: SwipeBackProps) => children;

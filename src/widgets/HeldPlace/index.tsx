import type { HeldPlaceProps } from './types';

/** Phones hold the place by themselves, where `maintainVisibleContentPosition` says so. */
export const HeldPlace = (_props: HeldPlaceProps) => null;

import type { RefObject } from 'react';
import type { FlatList } from 'react-native';

/** Phones hold the place by themselves, as `maintainVisibleContentPosition` tells them. */
export const HeldPlace = (_props: { list: RefObject<FlatList | null>; items: readonly unknown[] }) => null;

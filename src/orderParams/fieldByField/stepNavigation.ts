// A form that asks an order field by field: moving from one step to the next and back.

import type { OrderFieldKey } from '../constants';

/**
 * Indexes start at 0, so in a roadmap of 5 the last is 4.
 */
const isLastIndex = (index: number, roadmapLength: number) => index === roadmapLength - 1;

/**
 * Stays on the last step instead of running past the end: 3 of 5 gives 4, and 4 gives 4 again.
 */
export const getNextIndexOfOrderParamsField = (currentIndex: number, roadmapLength: number) =>
  isLastIndex(currentIndex, roadmapLength) ? currentIndex : currentIndex + 1;

/**
 * Stops at 0, so going back never gives -1.
 */
export const getPrevIndexOfOrderParamsField = (currentIndex: number) => (currentIndex === 0 ? 0 : currentIndex - 1);

/**
 * Gives undefined for an index outside the roadmap.
 */
export const getOrderParamsCurrentField = (index: number, roadmap: readonly OrderFieldKey[]) => roadmap[index];

/**
 * Needs both a later step and a valid answer to the current one.
 */
export const getNextButtonVisibility = ({
  indexOfOrderParamsCurrentField,
  orderParamsFieldsRoadmapLength,
  currentFieldIsValid,
}: {
  indexOfOrderParamsCurrentField: number;
  orderParamsFieldsRoadmapLength: number;
  currentFieldIsValid: boolean;
}) => !isLastIndex(indexOfOrderParamsCurrentField, orderParamsFieldsRoadmapLength) && currentFieldIsValid;

export const getPrevButtonVisibility = ({
  indexOfOrderParamsCurrentField,
}: {
  indexOfOrderParamsCurrentField: number;
}) => indexOfOrderParamsCurrentField !== 0;

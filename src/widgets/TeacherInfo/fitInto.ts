export type Size = { width: number; height: number };

/** The side of the free place that a picture fills; "auto" takes the one by which it fits in. */
export type ResizeBy = 'auto' | 'width' | 'height';

/** A picture's size in a place, by its own proportions; none while the side that decides is missing. */
export const fitInto = (place: Size, picture: Size, resizeBy: ResizeBy): Size | undefined => {
  const proportion = picture.width / picture.height;
  const isNarrow = place.width / place.height < proportion;
  const byWidth = resizeBy === 'width' || (resizeBy === 'auto' && isNarrow);
  if ((byWidth ? place.width : place.height) === 0) return undefined;
  return byWidth
    ? { width: place.width, height: place.width / proportion }
    : { width: place.height * proportion, height: place.height };
};

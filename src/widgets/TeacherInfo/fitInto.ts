export type Size = { width: number; height: number };

/** Which side of the place the picture fills; with "auto" it fits in whole. */
export type ResizeBy = 'auto' | 'width' | 'height';

/** The size of a picture that fills one side of a place; undefined while that side is 0. */
export const fitInto = (place: Size, picture: Size, resizeBy: ResizeBy): Size | undefined => {
  const proportion = picture.width / picture.height;
  const isNarrow = place.width / place.height < proportion;
  const byWidth = resizeBy === 'width' || (resizeBy === 'auto' && isNarrow);
  if ((byWidth ? place.width : place.height) === 0) return undefined;
  return byWidth
    ? { width: place.width, height: place.width / proportion }
    : { width: place.height * proportion, height: place.height };
};

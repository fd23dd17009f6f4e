/** Icons of the app's own, drawn like those of the icon set on a grid of 24 by 24. */

/** An order sheet with its list of wishes. */
export const dvlOrders =
  'M6 2h12a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2m0 2v16h12V4zm2 3h2v2H8zm4 0h4v2h-4zm-4 4h2v2H8zm4 0h4v2h-4zm-4 4h2v2H8zm4 0h4v2h-4z';

/** Icons of the app's own, drawn like those of the icon set on a grid of 24 by 24. */

/** An order: a sheet with two lines of text over a strip with two boxes. */
export const dvlOrders =
  'M5 2h14a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2m0 2v9h14V4zm2 1.5h10v2H7zm0 4h10v2H7zM5 15v5h14v-5zm5 1h3v3h-3zm5 0h3v3h-3z';

import type { AlertOptions } from '../../app/notices';

/** A page shows any number of layers side by side. */
export const showOverLayers = (_options: AlertOptions) => false;

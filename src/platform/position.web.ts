export type Coordinates = { latitude: number; longitude: number };

/** One fix of where the device is. Fails when the user forbids it, or none can be had. */
export const getCurrentPosition = () =>
  new Promise<Coordinates>((resolve, reject) => {
    // Browsers offer it on secure pages only.
    if (!navigator.geolocation) throw new Error('Браузер не определяет местоположение');
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject);
  });

import { getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';

export type Coordinates = { latitude: number; longitude: number };

/** One fix of where the device is. Fails when the user forbids it, or none can be had. */
export const getCurrentPosition = async (): Promise<Coordinates> => {
  const { granted } = await requestForegroundPermissionsAsync();
  if (!granted) throw new Error('Нет разрешения на определение местоположения');
  const { coords } = await getCurrentPositionAsync();
  return coords;
};

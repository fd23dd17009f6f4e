/*
 * Checks that the travel question follows the type of the district: a station and a city put the
 * name into their own sentences, and a village gets the general question without a name.
 */
import { expect, it } from 'vitest';
import { DistrictType } from '../../enums';
import { getTravelDistanceOfThePupilSelectTexts } from './travelDistance';

it.each([
  [DistrictType.MetroStation, 'Как далеко от Сокол вы готовы ехать к репетитору?'],
  [DistrictType.City, 'В какие районы Сокол вы готовы приезжать к репетитору?'],
  [DistrictType.Village, 'Как далеко вы готовы ехать к репетитору?'],
])('asks how far the pupil will travel from a district of type %s', (type, placeholder) => {
  expect(getTravelDistanceOfThePupilSelectTexts({ district: { name: 'Сокол', type } })).toEqual({ placeholder });
});

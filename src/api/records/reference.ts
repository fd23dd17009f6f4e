import type { DistrictType } from '../../enums';

export type NamedItem = { id: number; name: string };

export type SubjectData = NamedItem & { additions: NamedItem[]; divisions: NamedItem[] };

export type SubjectGroupData = { groupName: string; subjects: SubjectData[] };

export type SubjectShortGroupData = { groupName: string; subjects: NamedItem[] };

export type SearchSubjectData = {
  id: number;
  name: string;
  subject: { id: number };
  categoryIds: number[] | null;
  additionIds: number[] | null;
  divisionIds: number[] | null;
};

export type AreaData = {
  id: number;
  /** The city, " и " and the region: "Москва и Московская область". */
  name: string;
  cityName: string;
  /** When empty, readers take the part of `name` after " и ". */
  regionName: string;
  nameGen: string;
  namePrep: string;
  timeZone: number;
};

export type DistrictData = {
  id: number;
  name: string;
  type: DistrictType;
  /** Only a metro station has a colour and a line. */
  metroLineColor: string;
  metroLineId: number;
};

export type AddressDetails = {
  city: string;
  street: string;
  house: string;
  block: string;
  building: string;
  latitude?: number;
  longitude?: number;
};

export type AddressSuggestion = { value: string; details: AddressDetails };

export type InstitutionData = NamedItem & { shortName: string; locality: NamedItem };

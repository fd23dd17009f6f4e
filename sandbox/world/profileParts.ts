/*
 * Makes the parts of a teacher's profile: the subjects taught, their prices, education and
 * teaching places. Materials holds the shared lists, and each function picks from them by the
 * teacher's id and the part's position, so the same teacher gets the same parts every time. Part
 * ids are the teacher's id times 100 plus the position, so one teacher can have at most 100 parts
 * of a kind before ids collide.
 */
import type { Dayjs } from 'dayjs';
import type {
  EditableEducation,
  EditableTeachingPlace,
  EditableTeachingSubject,
  InstitutionData,
} from '../../src/api/records';
import { AwayConditions, DistrictType } from '../../src/enums';
import { type Institution, toInstitutionData } from './education';
import type { Person } from './people';
import type { Address, District } from './places';
import { knowledgeLevels, pupilCategories } from './pupils';
import { pick } from './sample';
import { JAPANESE, MATHS, type Subject, toNamedItems, toSubjectData } from './subjects';

/** What profiles refer to. */
export type Materials = {
  now: Dayjs;
  /**
   * Keep the order of createSubjects, because subjectsOf cuts slices out of it by index.
   */
  subjects: Subject[];
  /**
   * Need at least one metro station in the region of every person who gets a teaching place, or
   * pick throws.
   */
  districts: District[];
  /**
   * Need at least one address with a house in that region, for the same reason.
   */
  addresses: Address[];
  institutions: Institution[];
  schools: InstitutionData[];
};

/**
 * Together with teachers 1 to 4 this makes the 33.
 */
const MATHS_TEACHERS_AMONG_OTHERS = 29;

/** 33 people teach maths, six Japanese, nobody chess, and the rest share the other subjects. */
export const subjectsOf = (id: number, subjects: Subject[]): Subject[] => {
  // Gives a list of one, or an empty list for an unknown id, so that it can be spread.
  const subject = (wanted: number) => subjects.filter((one) => one.id === wanted);
  if (id === 1) return subject(MATHS);
  if (id === 2) return [...subject(MATHS), ...subjects.slice(0, 4)];
  if (id === 3) return [...subject(MATHS), ...subjects.slice(11, 13)];
  if (id === 4) return [...subject(MATHS), ...subjects.slice(0, 2)];
  if (id === 6) return subjects.slice(11, 12);
  // From here on ids are expected to start at 101, as those of the other teachers do; a smaller
  // one would make the position negative.
  const position = id - 101;
  if (position < MATHS_TEACHERS_AMONG_OTHERS) return [...subject(MATHS), ...subject(pick([9, 10, 17], position))];
  if (position >= 40 && position < 46) return subject(JAPANESE);
  // Chess drops out here because it has no additions. Of the 27 subjects left each teacher takes
  // two neighbours: id 130 has position 29 and takes 58 % 27 = 4 and 5, Spanish and Chinese.
  const others = subjects.filter(({ id: one, additions }) => one !== MATHS && one !== JAPANESE && additions.length);
  return [pick(others, position * 2), pick(others, position * 2 + 1)];
};

/**
 * Teacher 4 with a subject other than maths at position 1 asks 800 + 400 + 100 = 1300, and 1800
 * for lessons away. The remote price is 0 there, since 4 % 4 is 0; for maths it would be 1100.
 * Teachers whose id divides by 3 have no price for lessons away.
 */
export const teachingSubject = (subject: Subject, teacherId: number, position: number): EditableTeachingSubject => {
  const price = 800 + (teacherId % 20) * 100 + position * 100;
  return {
    id: teacherId * 100 + position,
    subject: toSubjectData(subject),
    divisions: toNamedItems(subject.divisions.slice(0, 3)),
    additions: toNamedItems(subject.additions.slice(0, 2 + (teacherId % 2))),
    categories: pupilCategories.slice(teacherId % 4),
    knowledgeLevels: knowledgeLevels.slice(0, 2 + (teacherId % 3)),
    categoriesString: '',
    comments: '',
    pureComments: position === 0 ? 'Объясняю просто, даю много практики.' : '',
    price,
    priceExternal: teacherId % 3 === 0 ? 0 : price + 500,
    priceRemote: subject.id === MATHS || teacherId % 4 ? price - 200 : 0,
  };
};

/**
 * Position 1 looks nine institutions further than position 0. Teacher 4 gets an empty speciality
 * and the year 1994.
 */
export const education = (teacherId: number, institutions: Institution[], position = 0): EditableEducation => {
  const institution = pick(institutions, teacherId + position * 9);
  return {
    id: teacherId * 100 + position,
    institution: toInstitutionData(institution),
    institutionName: null,
    institutionDivision: pick(institution.divisions, teacherId),
    divisionName: null,
    localityName: null,
    speciality: teacherId % 5 === 4 ? '' : 'Педагогика',
    graduationYear: 1990 + (teacherId % 30),
    comments: '',
    isVerified: false,
  };
};

export const teachingPlace = (
  person: Person,
  { districts, addresses }: Materials,
  position = 0,
): EditableTeachingPlace => {
  // Regions differ in their number of stations, but pick wraps around, so high ids still find one.
  const near = districts.filter(({ areaId, type }) => areaId === person.areaId && type === DistrictType.MetroStation);
  const address = pick(
    addresses.filter(({ areaId, details }) => areaId === person.areaId && details.house),
    person.id + position,
  );
  const { city, street, house, block, building, latitude = 0, longitude = 0 } = address.details;
  // Two neighbouring stations, the first of which also becomes the main one. Person 2 at position
  // 0 gets stations 2 and 3 of Moscow, with walks of 10 and 25 minutes.
  const stations = [0, 1]
    .map((step) => pick(near, person.id + position * 2 + step))
    .map(({ areaId, ...station }) => station);
  // isDeparting and awayConditions both hang on the id modulo 3 and must change together, or a
  // teacher who doesn't travel would have conditions for it.
  return {
    id: person.id * 100 + position,
    isLessonsConducted: true,
    isDeparting: person.id % 3 !== 0,
    fullAddress: { city, street, number: house, block: block || null, building: building || null, unparsed: null },
    latitude,
    longitude,
    metro: stations[0] ?? null,
    stationsInRange: stations.map((station, order) => ({
      id: person.id * 100 + position * 10 + order,
      name: station.name,
      station,
      walkTime: 10 + order * 15,
      transportTime: 5,
    })),
    awayConditions: person.id % 3 === 0 ? AwayConditions.NOT_SET : AwayConditions.TEACHER_AREA,
    awayConditionsTime: null,
    transportTime: null,
    comments: '',
    pureComments: '',
    addressString: address.value,
  };
};

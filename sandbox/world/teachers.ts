import type { Dayjs } from 'dayjs';
import {
  type EditableEducation,
  type EditableTeacher,
  type EditableTeachingPlace,
  type EditableTeachingSubject,
  EntityChangesState,
  type InstitutionData,
} from '../../src/api/records';
import {
  AwayConditions,
  DistrictType,
  DocumentVerificationStatus,
  RussianLevel,
  Sex,
  TeacherStatus,
} from '../../src/enums';
import { type Institution, toInstitutionData } from './education';
import { isWoman, type Person, personIsTeacher } from './people';
import type { Address, District } from './places';
import { knowledgeLevels, pupilCategories } from './pupils';
import { pick, toDay, toMoment } from './sample';
import { JAPANESE, MATHS, type Subject, toNamedItems, toSubjectData } from './subjects';

/** What a teacher's profile holds; his names and photo are his as a person, the years are computed. */
export type TeacherProfile = Omit<
  EditableTeacher,
  'firstName' | 'patrName' | 'lastName' | 'photoPathSquareLarge' | 'experience' | 'showOnMap' | 'area'
>;

export type Teacher = {
  /** Also his id as a person. */
  id: number;
  sex: Sex;
  profile: TeacherProfile;
  changesState: EntityChangesState;
  /** A path on this server, or empty. */
  video: string;
  personVerification: DocumentVerificationStatus;
  statusVerification: DocumentVerificationStatus;
  /** By the id of the education; a missing one was never sent. */
  diplomaVerifications: { [educationId in number]?: DocumentVerificationStatus };
  /** Can be appointed now. */
  isAvailable: boolean;
  lastVisited: string;
};

export const teacherStatuses: { [status in TeacherStatus]: string } = {
  [TeacherStatus.NOT_SET]: 'Не указан',
  [TeacherStatus.STUDENT]: 'Студент',
  [TeacherStatus.GRADUATE]: 'Аспирант',
  [TeacherStatus.SCHOOL_TEACHER]: 'Школьный преподаватель',
  [TeacherStatus.COLLEGE_TEACHER]: 'Преподаватель вуза',
  [TeacherStatus.SELF_EMPLOYED_TEACHER]: 'Частный преподаватель',
  [TeacherStatus.NATIVE_SPEAKER]: 'Носитель языка',
};

type Materials = {
  now: Dayjs;
  subjects: Subject[];
  districts: District[];
  addresses: Address[];
  institutions: Institution[];
  schools: InstitutionData[];
};

const MATHS_TEACHERS_AMONG_OTHERS = 29;

/** 33 people teach maths, six Japanese, nobody chess, and the rest share the other subjects. */
const subjectsOf = (id: number, subjects: Subject[]): Subject[] => {
  const subject = (wanted: number) => subjects.filter((one) => one.id === wanted);
  if (id === 1) return subject(MATHS);
  if (id === 2) return [...subject(MATHS), ...subjects.slice(0, 4)];
  if (id === 3) return [...subject(MATHS), ...subjects.slice(11, 13)];
  if (id === 4) return [...subject(MATHS), ...subjects.slice(0, 2)];
  if (id === 6) return subjects.slice(11, 12);
  const position = id - 101;
  if (position < MATHS_TEACHERS_AMONG_OTHERS) return [...subject(MATHS), ...subject(pick([9, 10, 17], position))];
  if (position >= 40 && position < 46) return subject(JAPANESE);
  const others = subjects.filter(({ id: one, additions }) => one !== MATHS && one !== JAPANESE && additions.length);
  return [pick(others, position * 2), pick(others, position * 2 + 1)];
};

const teachingSubject = (subject: Subject, teacherId: number, position: number): EditableTeachingSubject => {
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

const education = (teacherId: number, institutions: Institution[], position = 0): EditableEducation => {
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

const teachingPlace = (person: Person, { districts, addresses }: Materials): EditableTeachingPlace => {
  const near = districts.filter(({ areaId, type }) => areaId === person.areaId && type === DistrictType.MetroStation);
  const address = pick(
    addresses.filter(({ areaId, details }) => areaId === person.areaId && details.house),
    person.id,
  );
  const { city, street, house, block, building, latitude = 0, longitude = 0 } = address.details;
  const stations = [pick(near, person.id), pick(near, person.id + 1)].map(({ areaId, ...station }) => station);
  return {
    id: person.id * 100,
    isLessonsConducted: true,
    isDeparting: person.id % 3 !== 0,
    fullAddress: { city, street, number: house, block: block || null, building: building || null, unparsed: null },
    latitude,
    longitude,
    metro: stations[0] ?? null,
    stationsInRange: stations.map((station, position) => ({
      id: person.id * 100 + position,
      name: station.name,
      station,
      walkTime: 10 + position * 15,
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

const testersStatuses: { [id in number]?: TeacherStatus } = {
  1: TeacherStatus.SCHOOL_TEACHER,
  2: TeacherStatus.COLLEGE_TEACHER,
  3: TeacherStatus.SCHOOL_TEACHER,
  4: TeacherStatus.SELF_EMPLOYED_TEACHER,
};

const statuses = [
  TeacherStatus.SELF_EMPLOYED_TEACHER,
  TeacherStatus.SCHOOL_TEACHER,
  TeacherStatus.STUDENT,
  TeacherStatus.COLLEGE_TEACHER,
  TeacherStatus.GRADUATE,
  TeacherStatus.NATIVE_SPEAKER,
];

const workplaceOf = (status: TeacherStatus, id: number, { schools, institutions }: Materials) => {
  if (status === TeacherStatus.SCHOOL_TEACHER) return pick(schools, id);
  return status === TeacherStatus.COLLEGE_TEACHER ? toInstitutionData(pick(institutions, id)) : null;
};

const teacher = (person: Person, materials: Materials): Teacher => {
  const { id } = person;
  const { now, subjects, institutions } = materials;
  const status = testersStatuses[id] ?? pick(statuses, id);
  const isStudying = status === TeacherStatus.STUDENT || status === TeacherStatus.GRADUATE;
  const age = isStudying ? 19 + (id % 6) : 26 + (id % 45);
  const workplace = workplaceOf(status, id, materials);
  return {
    id,
    sex: isWoman(id) ? Sex.FEMALE : Sex.MALE,
    profile: {
      birthDate: toDay(now.subtract(age, 'year').subtract(40, 'day')),
      teachingStartDate: toDay(now.subtract(Math.min(age - 18, 1 + (id % 25)), 'year').startOf('month')),
      information: '[p]Помогаю полюбить предмет и подготовиться к экзаменам.[/p]',
      lessonDuration: pick([60, 60, 45, 90], id),
      isHomeLessons: id % 5 !== 4,
      isExternalLessons: id % 3 !== 0,
      isRemoteLessons: true,
      teacherStatus: { id: status, name: teacherStatuses[status] },
      statusInstitution: workplace,
      statusRelevantDate: isStudying ? toMoment(now.add(1, 'year').startOf('month')) : null,
      russianLevel: status === TeacherStatus.NATIVE_SPEAKER ? RussianLevel.Fine : RussianLevel.Unknown,
      isStatusDisplay: true,
      homeCountry: status === TeacherStatus.NATIVE_SPEAKER ? { id: 1, name: 'Великобритания' } : null,
      locality: workplace?.locality,
      teachingSubjects: subjectsOf(id, subjects).map((subject, position) => teachingSubject(subject, id, position)),
      educations: [education(id, institutions)],
      teachingPlaces: [teachingPlace(person, materials)],
      certificates: [],
    },
    changesState: EntityChangesState.FullyProcessed,
    video: '',
    personVerification: id % 3 ? DocumentVerificationStatus.Approved : DocumentVerificationStatus.NotSet,
    statusVerification: DocumentVerificationStatus.NotSet,
    diplomaVerifications: id % 2 ? { [id * 100]: DocumentVerificationStatus.Approved } : {},
    isAvailable: true,
    lastVisited: toMoment(now.subtract((id * 37) % 4000, 'minute')),
  };
};

/** Everything that a profile can have. */
const fillProfile = ({ id, profile, ...rest }: Teacher, { now, institutions }: Materials): Teacher => ({
  ...rest,
  id,
  profile: {
    ...profile,
    information: `[p][b]О себе.[/b] ${'Веду занятия с учениками любого возраста, готовлю к экзаменам и олимпиадам. '.repeat(12)}[/p]`,
    educations: [
      education(id, institutions),
      {
        ...education(id, institutions, 1),
        institution: null,
        institutionName: 'Частная академия',
        localityName: 'Рим',
      },
      { ...education(id, institutions, 2), graduationYear: now.year() + 1 },
    ],
    certificates: [1, 2, 3].map((position) => ({
      id: id * 100 + position,
      name: `Диплом ${position} степени`,
      imageUrl: `/sandbox/pictures/certificate-${position}.svg`,
    })),
  },
  video: '/sandbox/videos/presentation.mp4',
  diplomaVerifications: {
    [id * 100]: DocumentVerificationStatus.Approved,
    [id * 100 + 1]: DocumentVerificationStatus.Obsolete,
  },
});

const { NotSet, InProcess, Approved, Declined } = DocumentVerificationStatus;

const special: { [id in number]?: (teacher: Teacher, materials: Materials) => Partial<Teacher> } = {
  1: () => ({ personVerification: InProcess, statusVerification: NotSet }),
  2: (teacher, materials) => ({
    ...fillProfile(teacher, materials),
    personVerification: Approved,
    statusVerification: Approved,
  }),
  3: () => ({ personVerification: Declined, statusVerification: InProcess }),
  4: () => ({ personVerification: Approved, statusVerification: Declined }),
  // A beginner, who has filled in nothing but his subject.
  6: ({ profile }) => ({
    profile: { ...profile, information: '', educations: [], teachingPlaces: [] },
    changesState: EntityChangesState.New,
    personVerification: NotSet,
  }),
  103: () => ({ isAvailable: false }),
  104: () => ({ isAvailable: false }),
};

export const createTeachers = (people: Person[], materials: Materials): Teacher[] =>
  people.filter(personIsTeacher).map((person) => {
    const usual = teacher(person, materials);
    return { ...usual, ...special[person.id]?.(usual, materials) };
  });

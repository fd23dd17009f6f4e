/*
 * Turns the people who are teachers into full teacher records. A usual record is worked out from
 * the person's id by remainders, so neighbouring ids differ in status, age, kinds of lessons and
 * verification. A few ids then get a partial record laid over the usual one, to show states that
 * the arithmetic does not give. Dates are counted back or forward from the moment in the
 * materials, so they move along with it.
 */
import { type EditableTeacher, EntityChangesState } from '../../src/api/records';
import { AwayConditions, DocumentVerificationStatus, RussianLevel, Sex, TeacherStatus } from '../../src/enums';
import { toInstitutionData } from './education';
import { isWoman, type Person, personIsTeacher } from './people';
import { education, type Materials, subjectsOf, teachingPlace, teachingSubject } from './profileParts';
import { pick, toDay, toMoment } from './sample';
import { MATHS } from './subjects';

/** What a teacher's profile holds; his names and photo are his as a person, the years are computed. */
type TeacherProfile = Omit<
  EditableTeacher,
  'firstName' | 'patrName' | 'lastName' | 'photoPathSquareLarge' | 'experience' | 'showOnMap' | 'area'
>;

/**
 * The verification states and the video stand beside the profile, not in it, so an override can
 * change them without rebuilding the profile.
 */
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

/**
 * The mapped type demands a name for each member of TeacherStatus, so a new member does not
 * compile until it is named here.
 */
const teacherStatuses: { [status in TeacherStatus]: string } = {
  [TeacherStatus.NOT_SET]: 'Не указан',
  [TeacherStatus.STUDENT]: 'Студент',
  [TeacherStatus.GRADUATE]: 'Аспирант',
  [TeacherStatus.SCHOOL_TEACHER]: 'Школьный преподаватель',
  [TeacherStatus.COLLEGE_TEACHER]: 'Преподаватель вуза',
  [TeacherStatus.SELF_EMPLOYED_TEACHER]: 'Частный преподаватель',
  [TeacherStatus.NATIVE_SPEAKER]: 'Носитель языка',
};

/**
 * These win over the choice by id. The values are optional, so that a lookup of another id gives
 * undefined and falls through to the list below.
 */
const testersStatuses: { [id in number]?: TeacherStatus } = {
  1: TeacherStatus.SCHOOL_TEACHER,
  2: TeacherStatus.COLLEGE_TEACHER,
  3: TeacherStatus.SCHOOL_TEACHER,
  4: TeacherStatus.SELF_EMPLOYED_TEACHER,
};

/**
 * The index comes from the id, so moving or adding an entry changes the status of existing
 * teachers. NOT_SET is left out and is therefore not handed out.
 */
const statuses = [
  TeacherStatus.SELF_EMPLOYED_TEACHER,
  TeacherStatus.SCHOOL_TEACHER,
  TeacherStatus.STUDENT,
  TeacherStatus.COLLEGE_TEACHER,
  TeacherStatus.GRADUATE,
  TeacherStatus.NATIVE_SPEAKER,
];

/**
 * A school is used as it stands, an institution is converted first, and any other status has no
 * workplace, which is null.
 */
const workplaceOf = (status: TeacherStatus, id: number, { schools, institutions }: Materials) => {
  if (status === TeacherStatus.SCHOOL_TEACHER) return pick(schools, id);
  return status === TeacherStatus.COLLEGE_TEACHER ? toInstitutionData(pick(institutions, id)) : null;
};

const teacher = (person: Person, materials: Materials): Teacher => {
  const { id } = person;
  const { now, subjects, institutions } = materials;
  // Settled first, because the age, the workplace, the language level and the home country all
  // depend on it.
  const status = testersStatuses[id] ?? pick(statuses, id);
  const isStudying = status === TeacherStatus.STUDENT || status === TeacherStatus.GRADUATE;
  // Those who study are 19 to 24, the others 26 to 70. Teacher 2 works at a college, so he is 26 +
  // 2 = 28.
  const age = isStudying ? 19 + (id % 6) : 26 + (id % 45);
  // Kept in a variable because it gives both the institution and the locality; without a workplace
  // the locality is undefined.
  const workplace = workplaceOf(status, id, materials);
  const taught = subjectsOf(id, subjects);
  // The extra 40 days put the last birthday safely in the past, so the age is a full one. Teaching
  // starts no earlier than 18 by the same count: teacher 2 gets min(28 - 18, 1 + 2) = 3 years.
  // Home and external lessons are never both off, since external ones stop only when the id
  // divides by 3, and that turns home ones on: 9 teaches at home, 14 only away. The last visit is
  // less than 4000 minutes ago, 74 for teacher 2.
  return {
    id,
    sex: isWoman(id) ? Sex.FEMALE : Sex.MALE,
    profile: {
      birthDate: toDay(now.subtract(age, 'year').subtract(40, 'day')),
      teachingStartDate: toDay(now.subtract(Math.min(age - 18, 1 + (id % 25)), 'year').startOf('month')),
      information: '[p]Помогаю полюбить предмет и подготовиться к экзаменам.[/p]',
      lessonDuration: pick([60, 60, 45, 90], id),
      isHomeLessons: id % 5 !== 4 || id % 3 === 0,
      isExternalLessons: id % 3 !== 0,
      // Maths can always be learnt online.
      isRemoteLessons: id % 4 !== 0 || taught.some((subject) => subject.id === MATHS),
      teacherStatus: { id: status, name: teacherStatuses[status] },
      statusInstitution: workplace,
      statusRelevantDate: isStudying ? toMoment(now.add(1, 'year').startOf('month')) : null,
      russianLevel: status === TeacherStatus.NATIVE_SPEAKER ? RussianLevel.Fine : RussianLevel.Unknown,
      isStatusDisplay: true,
      homeCountry: status === TeacherStatus.NATIVE_SPEAKER ? { id: 1, name: 'Великобритания' } : null,
      locality: workplace?.locality,
      teachingSubjects: taught.map((subject, position) => teachingSubject(subject, id, position)),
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

/**
 * Repeated twelve times to make a long paragraph, and written with each kind of tag in use here:
 * bold, italic, both lists and entities. The line breaks of the template are part of the text.
 */
const aboutHimself = `[p][b]О себе.[/b] ${'Веду занятия с учениками любого возраста, готовлю к экзаменам и олимпиадам. '.repeat(12)}[/p]
[p]Как проходят занятия:[/p]
[ol][li]знакомимся и проверяем, что уже получается;[/li][li]составляем план;[/li][li]раз в месяц пишем пробный экзамен.[/li][/ol]
[p]Всегда со мной:[/p]
[ul][li][i]терпение[/i]&nbsp;&mdash; объясню столько раз, сколько нужно, и каждый раз немного по-другому;[/li][li]задачи на любой вкус.[/li][/ul]`;

/** Everything that a profile can have. */
const fillProfile = ({ id, profile, ...rest }: Teacher, person: Person, materials: Materials): Teacher => ({
  ...rest,
  id,
  profile: {
    ...profile,
    information: aboutHimself,
    educations: [
      education(id, materials.institutions),
      {
        ...education(id, materials.institutions, 1),
        institution: null,
        institutionName: 'Частная академия',
        localityName: 'Рим',
      },
      { ...education(id, materials.institutions, 2), graduationYear: materials.now.year() + 1 },
    ],
    teachingPlaces: [
      teachingPlace(person, materials),
      {
        ...teachingPlace(person, materials, 1),
        isLessonsConducted: false,
        awayConditions: AwayConditions.WITH_CONDITIONS,
        awayConditionsTime: 40,
      },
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

/**
 * Each function gets the usual record and returns only what differs. The result is laid over it
 * one level deep, so a returned profile replaces the whole profile and has to spread the old one,
 * as that of 6 does.
 */
const special: { [id in number]?: (teacher: Teacher, person: Person, materials: Materials) => Partial<Teacher> } = {
  // The usual record of 1 would be Approved, as 1 % 3 is not 0. Together 1 to 4 show all four of
  // these states in statusVerification.
  1: () => ({ personVerification: InProcess, statusVerification: NotSet }),
  // The verifications come after the spread, since fillProfile passes on those of the usual
  // record. It also gives certificates 201 to 203, an education without a known institution and
  // one that ends next year.
  2: (teacher, person, materials) => ({
    ...fillProfile(teacher, person, materials),
    personVerification: Approved,
    statusVerification: Approved,
  }),
  3: () => ({ personVerification: Declined, statusVerification: InProcess }),
  4: () => ({
    personVerification: Approved,
    statusVerification: Declined,
    // It lasts and has sound, where the other one is short and silent.
    video: '/sandbox/videos/long-presentation.mp4',
  }),
  // A beginner, who has filled in nothing but his subject.
  6: ({ profile }) => ({
    profile: { ...profile, information: '', educations: [], teachingPlaces: [] },
    changesState: EntityChangesState.New,
    personVerification: NotSet,
  }),
  // The usual value is true for everyone, so these two are the only ones who cannot be appointed.
  103: () => ({ isAvailable: false }),
  104: () => ({ isAvailable: false }),
};

export const createTeachers = (people: Person[], materials: Materials): Teacher[] =>
  people.filter(personIsTeacher).map((person) => {
    const usual = teacher(person, materials);
    // An id without an entry makes the call undefined, and spreading that adds nothing. The
    // special part must come last to win.
    return { ...usual, ...special[person.id]?.(usual, person, materials) };
  });

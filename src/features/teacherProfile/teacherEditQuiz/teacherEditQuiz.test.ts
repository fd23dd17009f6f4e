/*
 * Drives the questionnaire through its controls alone, on a plain store and against a sandbox
 * server, with no screen rendered. One test walks the whole way from the subject to the summary,
 * and tables then cover the turns and the refused answers which that walk does not meet. The rest
 * checks what one answer does to others, loads that fail, replies that come late, and the save,
 * which sends the profile first and the photo after it. Each test gets its own sandbox and list of
 * toasts, so the requests it counts are its own.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import {
  type EditableStationInRange,
  type EditableTeacher,
  getTeacherEditInfoMW,
  type SubjectData,
} from '../../../api';
import { dayjs } from '../../../app/dates';
import { noteSignOut } from '../../../app/latest';
import { bindToasts, type ToastOptions } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { AwayConditions, DistrictType, TeacherStatus } from '../../../enums';
import { TeacherEditQuizSteps as Step, selectSummary } from '.';
import { createTeacherEditQuizControls } from './controls';
import { type TeacherEditQuizState, teacherEditQuizInitialState } from './state';

const SAVE = 'POST /api/teacher/edit';
const PHOTO = '/api/teacher/edit/photo';
const CHECK_ADDRESS = '/api/suggestions/checkAddress';

let sandbox: Sandbox;
let toasts: ToastOptions[];

beforeEach(() => {
  // The answers below are set around this moment: the graduation year 2024 lies before it and the
  // end of studies, 2027-06-01, after it.
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, BORIS);
  toasts = [];
  // The callback reads the variable at each call, so toasts land in the array made for the current
  // test.
  bindToasts({ showToast: (toast) => toasts.push(toast), deleteToast: () => {} });
});

afterEach(() => {
  bindToasts();
  bindSessionService();
});

/**
 * Makes a quiz without any request, in the initial state apart from the given answers. The merge
 * is shallow: a given lessonPlace replaces the whole object and must therefore name all three
 * flags.
 */
const start = (answers: Partial<TeacherEditQuizState> = {}) => {
  const [getState, setState] = createPlainStore()<TeacherEditQuizState>({ ...teacherEditQuizInitialState, ...answers });
  const controls = createTeacherEditQuizControls(getState, setState);
  return { getState, controls };
};
type Quiz = ReturnType<typeof start>;

/**
 * A failed load does not reject here. It ends with the error in the state, and the test of the
 * repeated load relies on that.
 */
const load = async () => {
  const quiz = start();
  await quiz.controls.getTeacherEditInfo();
  return quiz;
};

/**
 * The default name serves where only the id matters.
 */
const item = (id: number, name = `№ ${id}`) => ({ id, name });
/**
 * Two divisions and one addition, so that both questions are asked. The space after "лексика" has
 * to be gone in the summary but still be there in what is saved.
 */
const english: SubjectData = {
  ...item(2, 'Английский язык'),
  divisions: [item(1, 'грамматика'), item(2, 'лексика ')],
  additions: [item(3, 'ЕГЭ')],
};
const university = { ...item(5, 'Академия'), shortName: 'А', locality: item(1, 'Москва') };
/**
 * A walkTime above zero is what lets this station pass when the teacher travels to pupils. The
 * variants with zero are made from it further down.
 */
const metro: EditableStationInRange = {
  ...item(-1, 'Сокол'),
  station: { ...item(1, 'Сокол'), type: DistrictType.MetroStation, metroLineColor: '', metroLineId: 1 },
  walkTime: 5,
  transportTime: 0,
};
/**
 * Covers the whole picture of 650 by 1040. The square crop is made from it by setting the height
 * to 650 too.
 */
const crop = { x: 0, y: 0, width: 650, height: 1040, rotate: 0, originalWidth: 650, originalHeight: 1040 };
/**
 * The preview is a fixed text, so no object URL is created that would have to be released.
 */
const picture = () => {
  const file = new File(['<svg/>'], 'я.svg', { type: 'image/svg+xml' });
  return { name: file.name, mimeType: file.type, size: file.size, imagePreview: 'blob:picture', file };
};

/** Two of the teacher's region, both with a house. */
const addresses = () => {
  // The check also narrows the types: after it both are known to exist, and the tuple keeps that
  // for the callers.
  const [first, second] = sandbox.world.addresses;
  if (!first || !second) throw new Error('The sandbox has no addresses');
  return [first, second] as const;
};

/** Answers each step as a teacher would who offers all that can be asked about. */
const answer = async (step: Step, { controls }: Quiz) => {
  // Each answer is wrapped in a function so that only the one of the current step runs. A step
  // without an entry, such as the summary, changes nothing.
  const answers: { [Name in Step]?: () => void } = {
    [Step.Subject]: () => controls.setTeachingSubject(english),
    // The setter works as a switch: a second call with the same id takes the division out again.
    // Each one must therefore be passed exactly once.
    [Step.Divisions]: () => english.divisions.forEach(controls.setSubjectDivision),
    [Step.Additions]: () => english.additions.forEach(controls.setSubjectAddition),
    // Two categories with the same first word, which the summary has to tell as one.
    [Step.Categories]: () =>
      [item(1, 'школьники 1-4 классов'), item(2, 'школьники 5-7 классов')].forEach(controls.setSubjectCategories),
    [Step.KnowledgeLevels]: () => controls.setSubjectKnowledgeLevels(item(1, 'начальный')),
    [Step.LessonPlaces]: () => {
      controls.toggleHomeLessons();
      controls.toggleExternalLessons();
    },
    [Step.LessonDuration]: () => controls.setLessonDuration(60),
    [Step.LessonPrice]: () => controls.setLessonPrice({ price: 2000, priceExternal: 2500 }),
    [Step.StationsInRange]: () => controls.setStationsInRange([metro]),
    [Step.AwayConditions]: () =>
      controls.setAwayConditions({ awayConditions: AwayConditions.WITH_CONDITIONS, awayConditionsTime: 40 }),
    // A typed text here and a list item for the division below, so that the save is checked with
    // both forms.
    [Step.EducationInstitution]: () => controls.setEducationInstitution('Академия'),
    [Step.EducationInstitutionDivision]: () => controls.setEducationInstitutionDivision(item(7, 'филфак')),
    [Step.EducationSpeciality]: () => controls.setEducationSpeciality('Филология'),
    [Step.EducationGraduationYear]: () => controls.setEductionGraduationYear(2024),
    [Step.Status]: () => controls.setTeacherStatus(TeacherStatus.GRADUATE),
    [Step.StatusGraduationYear]: () => controls.setTeacherStatusGraduationYear({ date: dayjs('2027-06-01') }),
    // The picture is taller than it is wide. The same sizes the other way round are refused in the
    // table of wrong answers.
    [Step.UploadPhoto]: () => controls.setPhoto({ photo: picture(), photoSize: { width: 650, height: 1040 } }),
    [Step.CropPhotoRect]: () => controls.setCropParams({ rectCropParams: crop }),
    [Step.CropPhotoSquare]: () => controls.setCropParams({ squareCropParams: { ...crop, height: 650 } }),
  };
  answers[step]?.();
  // Kept apart from the others because it asks the server to check the address. The walk must wait
  // for that before it validates the step.
  if (step === Step.Address) await controls.setAddress(addresses()[0]);
};

/** Goes through the questionnaire from the first step to the summary, and tells the way. */
const walk = async (quiz: Quiz) => {
  // The first step is put in by hand, since the loop adds only the steps it moves on to.
  const way = [Step.Subject];
  // The body sets the next step before the push runs, so the step reached is what gets added. The
  // summary is thus still recorded before the condition ends the loop.
  for (let step: Step = Step.Subject; step !== Step.Summary; way.push(step)) {
    await answer(step, quiz);
    const goOn = vi.fn();
    quiz.controls.validateStep(step, goOn);
    // The step is given as the message, so a failure tells where on the way it happened.
    expect(quiz.getState().invalidMessages, step).toEqual({});
    expect(goOn).toHaveBeenCalledOnce();
    // Comes after the answer because the way depends on it: with external lessons switched on, for
    // example, the stations lead to the conditions of travel.
    step = quiz.controls.calcNextStep(step);
  }
  return way;
};

it('leads through every step that the answers call for, and tells them in words', async () => {
  const quiz = await load();
  // The order counts as well as the steps. The three status steps missing here belong to other
  // statuses and are checked in a table below.
  expect(await walk(quiz)).toEqual([
    Step.Subject,
    Step.Divisions,
    Step.Additions,
    Step.Categories,
    Step.KnowledgeLevels,
    Step.LessonPlaces,
    Step.LessonDuration,
    Step.LessonPrice,
    Step.Address,
    Step.StationsInRange,
    Step.AwayConditions,
    Step.EducationInstitution,
    Step.EducationInstitutionDivision,
    Step.EducationSpeciality,
    Step.EducationGraduationYear,
    Step.Status,
    Step.StatusGraduationYear,
    Step.UploadPhoto,
    Step.CropPhotoRect,
    Step.CropPhotoSquare,
    Step.Summary,
  ]);
  // Online lessons were never switched on, so their price is null. The institution under the
  // status is null too, because the typed "Академия" belongs to the education.
  expect(selectSummary({ state: quiz.getState(), controls: quiz.controls })).toMatchObject({
    subject: {
      details: 'грамматика, лексика, ЕГЭ, школьники, начальный',
      price: 'занятия у репетитора - 2000 ₽ / 60 мин',
      priceExternal: 'занятия у ученика - 2500 ₽ / 60 мин',
      priceRemote: null,
    },
    address: { stations: ['Сокол'] },
    education: { institution: 'Академия', institutionDivision: 'филфак' },
    status: { name: 'Аспирант', institution: null, statusRelevantDate: '1 июня 2027 г.' },
  });
});

describe('the step after', () => {
  const homeOnly = { isHomeLessons: true, isExternalLessons: false, isRemoteLessons: false };
  const onlineOnly = { isHomeLessons: false, isExternalLessons: false, isRemoteLessons: true };
  // Still has the divisions and additions of the other subject. Only the id differs, and that
  // alone decides whether knowledge levels are asked about.
  const maths = { ...english, id: 11 };
  // With one division the question is skipped, and the addition that remains leads to the
  // additions.
  const oneDivision = { ...english, divisions: [item(1)] };

  // Each row gives the step, what is special about the answers, the answers themselves and the
  // step expected next. The last two rows have nothing to follow and so begin anew.
  it.each<[Step, string, Partial<TeacherEditQuizState>, Step]>([
    [Step.Subject, 'no subject', {}, Step.Divisions],
    [Step.Subject, 'a single division', { teachingSubject: oneDivision }, Step.Additions],
    [
      Step.Subject,
      'nothing to choose',
      { teachingSubject: { ...item(42), divisions: [], additions: [] } },
      Step.Categories,
    ],
    [Step.Divisions, 'no additions', { teachingSubject: { ...english, additions: [] } }, Step.Categories],
    [Step.Categories, 'a subject without levels', { teachingSubject: maths }, Step.LessonPlaces],
    [Step.LessonPrice, 'online lessons only', { lessonPlace: onlineOnly }, Step.EducationInstitution],
    [Step.LessonPrice, 'lessons at home only', { lessonPlace: homeOnly }, Step.Address],
    [Step.StationsInRange, 'lessons at home only', { lessonPlace: homeOnly }, Step.EducationInstitution],
    [Step.Status, 'no status', {}, Step.Subject],
    [Step.Summary, 'everything told', {}, Step.Subject],
  ])('%s, with %s', (from, _what, answers, to) => {
    // Nothing is validated here, so a row needs only the answers that its turn looks at.
    expect(start(answers).controls.calcNextStep(from)).toBe(to);
  });

  // The setter takes only the id of a status and stores it with its name, and the next step is
  // then found by that id. The graduate is missing because the full walk goes that way.
  it.each([
    [TeacherStatus.STUDENT, Step.StatusGraduationYear],
    [TeacherStatus.SCHOOL_TEACHER, Step.StatusSchool],
    [TeacherStatus.COLLEGE_TEACHER, Step.StatusInstitution],
    [TeacherStatus.NATIVE_SPEAKER, Step.StatusRussianLevel],
    [TeacherStatus.SELF_EMPLOYED_TEACHER, Step.UploadPhoto],
  ])('the status %s asks for what belongs to it', (status, to) => {
    const { controls } = start();
    controls.setTeacherStatus(status);
    expect(controls.calcNextStep(Step.Status)).toBe(to);
  });
});

describe('a step with wrong answers', () => {
  // All three kinds of lessons, so that all three prices are checked and the stations are judged
  // as for a teacher who travels.
  const everywhere = { isHomeLessons: true, isExternalLessons: true, isRemoteLessons: true };
  // Neither time is known now, as transportTime was zero already. That is refused only if the
  // teacher travels to pupils.
  const unknownWay = { ...metro, walkTime: 0 };
  // Has no times either, but a city district passes without them.
  const district = { ...unknownWay, station: { ...metro.station, type: DistrictType.CityDistrict } };
  const { WITH_CONDITIONS, ANY_AREA } = AwayConditions;

  // Both limits of the duration are allowed: 30 and 180 pass, 29 and 181 do not. A price equal to
  // the minimum passes too, so of 500, 499 and 400 only the 499 is refused. Without any lesson
  // place no price is asked for, while with one and no minimum a price of 0 is still refused. A
  // date has to be in the form the save sends: neither 01.06.2027 nor a time with a zone will do.
  it.each<[Step, Partial<TeacherEditQuizState>, string[]]>([
    [Step.Divisions, {}, ['teachingSubjectDivisions']],
    [Step.LessonPlaces, {}, ['lessonPlace']],
    [Step.LessonDuration, { lessonDuration: 29 }, ['lessonDuration']],
    [Step.LessonDuration, { lessonDuration: 30 }, []],
    [Step.LessonDuration, { lessonDuration: 180 }, []],
    [Step.LessonDuration, { lessonDuration: 181 }, ['lessonDuration']],
    [Step.LessonPrice, {}, []],
    [Step.LessonPrice, { lessonPlace: everywhere }, ['price', 'priceExternal', 'priceRemote']],
    [
      Step.LessonPrice,
      {
        lessonPlace: everywhere,
        minLessonPrice: 500,
        minRemoteLessonPrice: 400,
        price: 500,
        priceExternal: 499,
        priceRemote: 400,
      },
      ['priceExternal'],
    ],
    [Step.StationsInRange, {}, ['stationsInRange']],
    [Step.StationsInRange, { stationsInRange: [unknownWay] }, []],
    [Step.StationsInRange, { stationsInRange: [unknownWay], lessonPlace: everywhere }, ['stationsInRange']],
    [Step.StationsInRange, { stationsInRange: [district], lessonPlace: everywhere }, []],
    [Step.AwayConditions, {}, ['awayConditions']],
    [Step.AwayConditions, { awayConditions: WITH_CONDITIONS, awayConditionsTime: 0 }, ['awayConditionsTime']],
    [Step.AwayConditions, { awayConditions: ANY_AREA }, []],
    [Step.StatusGraduationYear, {}, ['statusRelevantDate']],
    [Step.StatusGraduationYear, { statusRelevantDate: '01.06.2027' }, ['statusRelevantDate']],
    [Step.StatusGraduationYear, { statusRelevantDate: '2027-06-01T00:00:00Z' }, ['statusRelevantDate']],
    [Step.StatusSchool, {}, ['statusLocality', 'statusInstitution']],
    [Step.StatusRussianLevel, {}, ['statusCountry', 'statusRussianLevel']],
    [Step.UploadPhoto, {}, ['photo', 'photoSize']],
    [Step.UploadPhoto, { photo: picture(), photoSize: { width: 1040, height: 650 } }, ['photoSize']],
  ])('%s with %j lacks %j', (step, answers, lacking) => {
    // The old message about the photo must disappear at every check. Were the new messages merged
    // into the old ones, "photo" would turn up in the lists of steps that have nothing to do with
    // it.
    const { controls, getState } = start({ ...answers, invalidMessages: { photo: 'of an earlier step' } });
    const goOn = vi.fn();
    controls.validateStep(step, goOn);
    // Compares the keys, so the order of the messages counts, and a key left with an undefined
    // value would count as lacking.
    expect(Object.keys(getState().invalidMessages)).toEqual(lacking);
    expect(goOn).toHaveBeenCalledTimes(lacking.length ? 0 : 1);
  });

  it('names the least price only where there is one', () => {
    // Only one minimum is set. The remote one stays null, so its message asks for a price without
    // naming a number.
    const { controls, getState } = start({ lessonPlace: everywhere, minLessonPrice: 500 });
    controls.validateStep(Step.LessonPrice, () => {});
    expect(getState().invalidMessages).toMatchObject({
      price: 'Минимальная стоимость занятий у себя 500',
      priceRemote: 'Укажите стоимость занятий онлайн',
    });
  });
});

it('another subject or status empties what depended on it', () => {
  const { controls, getState } = start();
  controls.setTeachingSubject(english);
  english.divisions.forEach(controls.setSubjectDivision);
  // Same id but another name and object: the division is found by its id and taken out, which
  // leaves only the first.
  controls.setSubjectDivision(item(2, 'another name'));
  expect(getState().teachingSubjectDivisions).toEqual([english.divisions[0]]);
  controls.setSubjectAddition(item(3));
  controls.setSubjectComments('опыт');
  // The id of the subject is unchanged, yet the earlier choices go. The single division of the new
  // data is chosen at once, which is why its step can be skipped.
  controls.setTeachingSubject({ ...english, divisions: [item(9)] });
  expect(getState()).toMatchObject({
    teachingSubjectDivisions: [item(9)],
    teachingSubjectAdditions: [],
    teachingSubjectComments: '',
  });

  controls.setTeacherStatus(TeacherStatus.COLLEGE_TEACHER);
  controls.setStatusLocality(university.locality);
  controls.setStatusInstitution(university);
  // Switches the flag from its initial true to false, so that the true expected below shows it was
  // reset.
  controls.toggleIsStatusDisplay();
  // Set before the status changes, and expected to outlast it, unlike the locality and the
  // institution.
  controls.setStatusCountry(item(4, 'Италия'));
  controls.setTeacherStatus(TeacherStatus.NATIVE_SPEAKER);
  expect(getState()).toMatchObject({
    teacherStatus: { name: 'Носитель языка' },
    statusLocality: undefined,
    statusInstitution: undefined,
    isStatusDisplay: true,
    statusCountry: item(4, 'Италия'),
  });
});

it('a failed load can be repeated', async () => {
  // Only the next reply fails, so the second load below gets through. One failed request is enough
  // for the lists of the others to stay unfilled.
  sandbox.next('/api/knowledgeLevels', { status: 500 });
  const { controls, getState } = await load();
  expect(getState()).toMatchObject({
    error: expect.any(Error),
    initialRequest: false,
    teacher: {},
    pupilCategories: [],
  });
  await controls.getTeacherEditInfo();
  expect(getState()).toMatchObject({ error: null, initialRequest: false, teacher: { lastName: 'Образцов' } });
});

it('of two addresses the one chosen last counts, and none that could not be checked', async () => {
  const { controls, getState } = await load();
  const [first, second] = addresses();
  const reply = sandbox.hold(CHECK_ADDRESS);
  const older = controls.setAddress(first);
  // The first request has to be on its way before the second address is chosen. Otherwise the held
  // reply could fall to the wrong one of the two.
  await vi.waitFor(() => expect(sandbox.requests(CHECK_ADDRESS)).toHaveLength(1));
  await controls.setAddress(second);
  // The older reply arrives last and must not replace the address that was chosen after it.
  reply();
  await older;
  expect(getState().teachingPlaceAddress?.value).toBe(second.value);

  // After a failed check the address becomes undefined. The one accepted before is not kept, since
  // the teacher has already chosen another.
  sandbox.next(CHECK_ADDRESS, { status: 500 });
  await controls.setAddress(first);
  expect(getState().teachingPlaceAddress).toBeUndefined();
});

describe('the save', () => {
  const sent = () => sandbox.requests(SAVE).map(({ body }) => body as EditableTeacher);

  it('puts the answers in place of what the profile had, and sends the photo with both crops', async () => {
    const quiz = await load();
    // Taken before the walk, as the measure for the save: whatever the questionnaire does not ask
    // about must be sent back as it was loaded.
    const { teacher } = quiz.getState();
    await walk(quiz);
    await quiz.controls.save();
    expect(quiz.getState()).toMatchObject({ complete: true, saveRequest: false, photoLoadingProgress: 100 });
    const { details } = addresses()[0];
    // New entries go with the id -1. The typed institution is sent as institutionName with
    // institution null, while the division from the list is sent as an item with divisionName
    // null. The keys after the spread replace what the profile had, and those given as undefined
    // may be absent but may not keep an old value.
    expect(sent()).toEqual([
      {
        ...teacher,
        lessonDuration: 60,
        isHomeLessons: true,
        isExternalLessons: true,
        isRemoteLessons: false,
        showOnMap: true,
        teachingSubjects: [
          {
            id: -1,
            subject: item(2, 'Английский язык'),
            divisions: english.divisions,
            additions: english.additions,
            categories: [item(1, 'школьники 1-4 классов'), item(2, 'школьники 5-7 классов')],
            knowledgeLevels: [item(1, 'начальный')],
            comments: '',
            categoriesString: '',
            pureComments: '',
            price: 2000,
            priceExternal: 2500,
            priceRemote: 0,
          },
        ],
        teachingPlaces: [
          {
            id: -1,
            addressString: '',
            awayConditions: AwayConditions.WITH_CONDITIONS,
            awayConditionsTime: 40,
            comments: '',
            fullAddress: {
              block: null,
              building: null,
              city: details.city,
              number: details.house,
              street: details.street,
              unparsed: null,
            },
            isDeparting: true,
            isLessonsConducted: true,
            latitude: details.latitude,
            longitude: details.longitude,
            metro: null,
            pureComments: '',
            stationsInRange: [metro],
            transportTime: null,
          },
        ],
        educations: [
          {
            id: -1,
            comments: '',
            graduationYear: 2024,
            institution: null,
            institutionName: 'Академия',
            institutionDivision: item(7, 'филфак'),
            divisionName: null,
            localityName: null,
            isVerified: false,
            speciality: 'Филология',
          },
        ],
        teacherStatus: { id: TeacherStatus.GRADUATE, name: 'Аспирант' },
        statusRelevantDate: '2027-06-01T00:00:00',
        isStatusDisplay: true,
        russianLevel: 0,
        statusInstitution: undefined,
        homeCountry: undefined,
      },
    ]);
    // Both crops travel as JSON text in the same request as the photo.
    expect(sandbox.requests(PHOTO)).toMatchObject([
      { body: { rect: JSON.stringify(crop), square: JSON.stringify({ ...crop, height: 650 }) } },
    ]);
  });

  it('sends no address for online lessons', async () => {
    // Neither home nor external lessons are switched on in the initial state, so there is no place
    // to send.
    await start({ teachingSubject: english, photo: picture() }).controls.save();
    expect(sent()).toMatchObject([{ teachingPlaces: [] }]);
  });

  it('puts no photo into the profile of whoever signs in next', async () => {
    const reply = sandbox.hold(SAVE);
    const saving = start({ teachingSubject: english, photo: picture() }).controls.save();
    // The sign-out must fall between the request and its reply. Only then is there a saved profile
    // whose photo is still to be sent.
    await vi.waitFor(() => expect(sent()).toHaveLength(1));
    noteSignOut();
    reply();
    await saving;
    expect(sandbox.requests(PHOTO)).toEqual([]);
  });

  it('that is refused says why and keeps the photo back; a failed one is repeated whole', async () => {
    const quiz = await load();
    await walk(quiz);
    // A refusal is an answer from the server with a reason, and that reason becomes the title of
    // the toast. The photo waits for an accepted profile, so none is sent.
    sandbox.next(SAVE, { refuse: { errorMessage: 'Слишком низкая стоимость' } });
    await quiz.controls.save();
    expect(toasts).toMatchObject([{ title: 'Слишком низкая стоимость' }]);
    expect(sandbox.requests(PHOTO)).toEqual([]);
    expect(quiz.getState()).toMatchObject({ complete: false, saveRequest: false });

    // Now the profile is accepted and only the photo fails, which still leaves the whole save
    // incomplete.
    sandbox.next(PHOTO, { status: 500 });
    await quiz.controls.save();
    expect(quiz.getState()).toMatchObject({ complete: false, saveRequest: false });
    await quiz.controls.save();
    expect(quiz.getState().complete).toBe(true);
    // One refused, one whose photo failed and one that succeeded: each repeat sends the profile
    // again, not just the photo.
    expect(sent()).toHaveLength(3);
    // Read back from the server. The list must match in length too, so saving twice has not added
    // the subject a second time.
    const { teacher } = await getTeacherEditInfoMW();
    expect(teacher).toMatchObject({ lastName: 'Образцов', teachingSubjects: [{ subject: { id: 2 }, price: 2000 }] });
  });
});

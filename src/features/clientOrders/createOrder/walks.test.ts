import { beforeEach, expect, test, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connect } from '../../../../sandbox/connect';
import type { OrderParams } from '../../../api';
import { createPlainStore, deepEqual } from '../../../app/store';
import {
  DeadlineForExam,
  KnowledgeLevelId,
  LessonPlace,
  PlannedLessonNumber,
  PupilCategoryId,
  StudentCourse,
  YesNo,
} from '../../../enums';
import { getFilteredDistrictsBySearchTerm, getLessonPlace, hasLessonPlace } from '../../../orderParams';
import { createOrderControls } from './controls/orderControls';
import { createWizardControls } from './createOrder';
import { changeAnswers } from './inSight';
import { getChosenBands, getPriceOfBands, pressBand } from './priceBands';
import { withoutClient } from './signOut';
import { CREATE_ORDER_STATE } from './state';
import { Step, TravelDistanceOfThePupil } from './steps';

const WALKS = 25;
const MOST_PRESSES = 400;
const [NEXT, BACK, TEACHER, SIGN_OUT] = ['Продолжить', 'Назад', 'Выбрать репетитора', 'Выйти и войти'];
const ANNA = { userLoggedIn: false, phoneVerificationHash: null, contactName: 'Анна' };

/** Of all that is offered, these are enough. */
const OFFERED = [
  ...['Математика', 'Английский язык', 'ЕГЭ по математике'],
  'Москва: технический университет № 1',
  ...['общий курс', 'алгебра', 'высшая математика'],
  ...['ЕГЭ', 'подготовка к олимпиадам'],
  ...['Берёзовая', 'г. Москва, Сосновая ул., д. 1'],
  ...['Ёлочная', 'г. Санкт-Петербург, Ольховая ул., д. 2'],
];

const ALL = [
  ...[TEACHER, SIGN_OUT, '"физика"', '""', ...OFFERED],
  ...['5 класс', 'студент', 'взрослый', 'да', 'нет', 'для переезда'],
  ...['у ученика', 'у репетитора', 'онлайн', 'рядом', 'неважно'],
  ...['Санкт-Петербург и Ленинградская область', TravelDistanceOfThePupil.ANY_TIME],
  ...['с 0', 'с 1000', 'с 3000', 'другая', 'до 2000'],
];

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox();
  connect(sandbox);
  vi.stubGlobal('window', { location: { search: '' } });
  return () => vi.unstubAllGlobals();
});

/** What can be pressed or typed in a question, and whether one sees it there as the answer. */
type Option = { name: string; isShown: boolean; press: () => void };

const option = (name: string, isShown: boolean, press: () => void): Option => ({ name, isShown, press });

const radios = <Value>(chosen: Value, set: (value: Value) => void, values: { [name in string]: Value }) =>
  Object.entries(values).map(([name, value]) => option(name, value === chosen, () => set(value)));

const toOptions = (edge: string) =>
  Object.fromEntries([0, 1000, 1500, 2000, 3000, null].map((price) => [`${edge} ${price}`, price]));

type Item = { id: number; name: string };

/** The chosen ones come in the order in which they were chosen. */
const checkboxes = (items: readonly Item[], ids: readonly number[], toggle: (id: number, isChosen: boolean) => void) =>
  items
    .filter(({ name }) => OFFERED.includes(name))
    .toSorted((one, other) => ids.indexOf(one.id) - ids.indexOf(other.id))
    .map(({ id, name }) => option(name, ids.includes(id), () => toggle(id, ids.includes(id))));

type Search<Found> = {
  items: readonly Found[];
  chosen: string | undefined;
  pick: (item: Found) => void;
  text: string;
  type: (text: string) => void;
};

/** The typed text is what one sees where no row is marked. */
const search = <Found extends { name: string }>({ items, chosen, pick, text, type }: Search<Found>) => {
  const rows = items
    .filter(({ name }) => OFFERED.includes(name))
    .map((item) => option(item.name, item.name === chosen, () => pick(item)));
  return [
    ...rows,
    ...radios<string | undefined>(chosen ? undefined : text, (value = '') => type(value), {
      '""': '',
      '"физика"': 'физика',
    }),
  ];
};

const openWizard = () => {
  const [getState, setState] = createPlainStore()(CREATE_ORDER_STATE, changeAnswers);
  const wizard = createWizardControls(getState, setState);
  const { initialize, createOrder } = createOrderControls(getState, setState, {
    getSessionState: () => ({ userInfo: null }),
    refreshUserInfo: async () => {},
    changeUserInfo: () => {},
  });
  const { searchSubjectControls: subject, educationalInstitutionControls: institution, areaControls } = wizard;
  const { subjectDivisionsControls: divisions, subjectAdditionsControls: additions, districtControls } = wizard;
  const { showTeachersNearbyPupilAddressControls: address, catalogControls, stepsControls } = wizard;
  const { setPrice } = wizard.priceControls;

  const getStep = () => getState().steps[getState().stepIndex] as Step;

  const load = async () => {
    const { orderParams: order, ...state } = getState();
    const loads: { [Name in Step]?: () => unknown } = {
      SearchSubject: () => subject.loadSearchSubjects(state.searchSubjectsSearchTerm),
      EducationalInstitution: () => institution.loadEducationalInstitutions(state.educationalInstitutionSearchTerm),
      ContactName: () => Promise.all([divisions.loadSubjectDivisions(order), additions.loadSubjectAdditions(order)]),
      // Where the client is gets guessed.
      Area: () => order.areaId ?? sandbox.world.areas.slice(0, 1).forEach(areaControls.setArea),
      AreaDistrict: async () => {
        await loads.Area?.();
        await districtControls.loadDistricts(getState().orderParams.areaId ?? 0);
      },
      ShowTeachersNearbyPupilAddress: () => address.loadPupilAddresses(state.pupilAddressSearchTerm, order.areaId),
      MinMaxPrice: wizard.numberOfTeachersControls.loadPriceRangesWithNumberOfTeachers,
    };
    await loads[getStep()]?.();
  };

  const getOptions = (): Option[] => {
    const { orderParams: order, orderParamsAdditionalPropertiesObject: properties, ...state } = getState();
    const studied = properties.educationalInstitution.value;
    const isNearby = properties.showTeachersNearbyPupil.value;
    const isOtherPrice = state.customPriceRange;
    const bands = state.priceRangesWithNumberOfTeachers;
    const chosenBands = getChosenBands(bands, isOtherPrice ? { minPrice: null, maxPrice: null } : order);
    const regions = sandbox.world.areas
      .slice(0, 2)
      .map((area) => option(area.name, area.id === order.areaId, () => areaControls.setArea(area)));

    const options: { [Name in Step]?: () => Option[] } = {
      SearchSubject: () =>
        search({
          items: state.searchSubjects,
          chosen: state.searchSubject?.name,
          pick: subject.setSearchSubject,
          text: state.searchSubjectsSearchTerm,
          type: subject.setSearchSubjectsSearchTerm,
        }),
      PupilCategory: () =>
        radios(order.pupilCategoryId, wizard.pupilCategoryControls.setPupilCategoryId, {
          '5 класс': PupilCategoryId.SCHOOL_STUDENT_5,
          студент: PupilCategoryId.STUDENTS,
          взрослый: PupilCategoryId.ADULTS,
        }),
      EducationalInstitution: () =>
        search({
          items: state.educationalInstitutions,
          chosen: typeof studied === 'object' ? studied?.name : undefined,
          pick: institution.setEducationalInstitution,
          text: state.educationalInstitutionSearchTerm,
          type: institution.setEducationalInstitutionSearchTerm,
        }),
      StudentCourse: () =>
        radios(properties.studentCourse.value, wizard.studentCourseControls.setStudentCourse, {
          '1 курс': StudentCourse.FIRST,
        }),
      ContactName: () => [
        ...radios(order.contactName, wizard.contactNameControls.setContactName, { Анна: 'Анна' }),
        ...radios(properties.clientIsTutee.value, wizard.contactNameControls.setClientIsTutee, {
          да: YesNo.YES,
          нет: YesNo.NO,
        }),
      ],
      SubjectDivisions: () => checkboxes(state.divisions, order.subjectDivisionIds, divisions.setSubjectDivisionId),
      SubjectAdditions: () => [
        ...checkboxes(state.additions, order.subjectAdditionIds, additions.setSubjectAdditionId),
        ...radios(properties.subjectAdditionFreeText.value, additions.setSubjectAdditionFreeText, {
          'для переезда': 'для переезда',
          '""': '',
        }),
      ],
      DeadlineForExam: () =>
        radios(properties.deadlineForExam.value, wizard.deadlineForExamControls.setDeadlineForExam, {
          год: DeadlineForExam.MORE_THEN_ONE_YEAR,
        }),
      PlannedLessonNumber: () =>
        radios(order.plannedLessonNumber, wizard.plannedLessonNumberControls.setPlannedLessonNumber, {
          'одно занятие': PlannedLessonNumber.ONE,
        }),
      KnowledgeLevel: () =>
        radios(order.knowledgeLevel, wizard.knowledgeLevelControls.setKnowledgeLevelId, {
          'с нуля': KnowledgeLevelId.BASIC,
        }),
      LessonPlace: () =>
        Object.entries({
          'у ученика': LessonPlace.AT_PUPIL,
          'у репетитора': LessonPlace.AT_TEACHER,
          онлайн: LessonPlace.REMOTE,
        }).map(([name, newLessonPlace]) =>
          option(name, hasLessonPlace(newLessonPlace)(order.lessonPlace), () =>
            wizard.lessonPlaceControls.setLessonPlace(getLessonPlace({ ...order, newLessonPlace })),
          ),
        ),
      Area: () => regions,
      AreaDistrict: () => [
        ...search({
          items: getFilteredDistrictsBySearchTerm(state.districts, state.districtSearchTerm),
          chosen: state.district?.name,
          pick: districtControls.setDistrict,
          text: state.districtSearchTerm,
          type: districtControls.setDistrictSearchTerm,
        }),
        ...regions,
      ],
      ShowTeachersNearbyPupilAddress: () => [
        ...radios(isNearby, address.setShowTeachersNearbyPupil, { рядом: YesNo.YES, неважно: YesNo.NO }),
        ...(isNearby === YesNo.YES
          ? search({
              items: state.pupilAddresses.map((item) => ({ ...item, name: item.value })),
              chosen: properties.pupilAddress.value?.value,
              pick: ({ name: _name, ...item }) => address.setPupilAddress(item),
              text: state.pupilAddressSearchTerm,
              type: address.setPupilAddressSearchTerm,
            })
          : []),
      ],
      TravelDistanceOfThePupil: () =>
        radios<string>(
          properties.travelDistanceOfThePupil.value,
          wizard.travelDistanceToThePupilControls.setTravelDistanceOfThePupil,
          TravelDistanceOfThePupil,
        ),
      MinMaxPrice: () => [
        ...bands.map(({ priceFrom }, index) =>
          option(`с ${priceFrom}`, !!chosenBands[index], () => {
            const price = getPriceOfBands(bands, pressBand(chosenBands, index));
            setPrice(price.minPrice, price.maxPrice);
          }),
        ),
        ...(bands.length ? [option('другая', isOtherPrice, () => setPrice(0, null, true))] : []),
        ...(bands.length && !isOtherPrice
          ? []
          : [
              ...radios(order.minPrice, (price) => setPrice(price, order.maxPrice, true), toOptions('от')),
              ...radios(order.maxPrice, (price) => setPrice(order.minPrice, price, true), toOptions('до')),
            ]),
      ],
      Phone: () => radios(order.phone, wizard.phoneControls.setPhone, { телефон: '+79161112240' }),
    };
    return options[getStep()]?.() ?? [];
  };

  initialize(ANNA);
  return {
    look: async () => {
      await load();
      let isAnswered = false;
      stepsControls.checkStepValidity(() => {
        isAnswered = true;
      });
      return { step: getStep(), options: getOptions(), isAnswered };
    },
    goOn: async () => {
      stepsControls.setNextStep(0);
      await new Promise((resolve) => setTimeout(resolve, 1));
    },
    goBack: stepsControls.setPrevStep,
    chooseTeacher: async () => {
      await catalogControls.loadTeachersIds();
      await catalogControls.loadTeachersIdsPage();
      getState().teachersIds.slice(0, 1).forEach(catalogControls.addTeacherToPreferred);
    },
    signOut: () => {
      setState(withoutClient);
      initialize(ANNA);
    },
    send: async () => {
      await createOrder();
      return sandbox.requests('/api/orders/new').at(-1)?.body as OrderParams;
    },
  };
};

type Question = Awaited<ReturnType<ReturnType<typeof openWizard>['look']>>;

type Choose = (question: Question) => string | undefined;

/** Presses what is chosen, until the order is sent or nothing is. Also tells what one saw last as the answers. */
const walk = async (choose: Choose) => {
  const wizard = openWizard();
  const seen = new Map<Step, string[]>();
  for (let presses = 0; presses < MOST_PRESSES; presses += 1) {
    const question = await wizard.look();
    const { step, options, isAnswered } = question;
    const press = choose(question);
    if (!press) break;
    if (press === BACK) wizard.goBack();
    else if (press === TEACHER) await wizard.chooseTeacher();
    else if (press === SIGN_OUT) wizard.signOut();
    else if (press !== NEXT) options.find(({ name }) => name === press)?.press();
    else if (isAnswered) {
      const answers = options.filter(({ isShown }) => isShown);
      seen.set(
        step,
        answers.map(({ name }) => name),
      );
      if (step === Step.Phone) return { seen, sent: await wizard.send() };
      await wizard.goOn();
    }
  }
  return { seen };
};

/** Presses each name once, where it is offered, and what comes first in the other questions. Then the next round begins. */
const answer = (rounds: readonly (readonly string[])[]): Choose => {
  let [names = [], ...later] = rounds;
  let isOnWayBack = false;
  return ({ step, options, isAnswered }) => {
    if (step === Step.Phone && later.length) {
      [names = [], ...later] = later;
      isOnWayBack = true;
    }
    isOnWayBack &&= step !== Step.SearchSubject;
    if (isOnWayBack) return BACK;
    const here = [TEACHER, SIGN_OUT, ...options.map(({ name }) => name)];
    const press = names.find((name) => here.includes(name));
    names = names.filter((name) => name !== press);
    return press ?? (isAnswered ? NEXT : options.find(({ isShown }) => !isShown)?.name);
  };
};

const giveAtOnce =
  (answers: ReadonlyMap<Step, readonly string[]>): Choose =>
  ({ step, options, isAnswered }) => {
    const given = new Set(options.flatMap(({ name, isShown }) => (isShown ? name : [])));
    return answers.get(step)?.find((name) => !given.has(name)) ?? (isAnswered ? NEXT : undefined);
  };

const teaches = (subjectId: number | null) => (teacherId: number) =>
  sandbox.world.teachers.some(
    ({ id, profile }) => id === teacherId && profile.teachingSubjects.some(({ subject }) => subject.id === subjectId),
  );

/** The order that was sent, and that of somebody who gives the answers that were seen last. */
const compare = async (rounds: readonly (readonly string[])[]) => {
  const { seen, sent } = await walk(answer(rounds));
  const atOnce = await walk(giveAtOnce(seen));
  const teacherIds = sent?.teacherIds.filter(teaches(sent.subjectId));
  return { sent, expected: atOnce.sent && { ...atOnce.sent, teacherIds } };
};

test.each<[former: string, answers: string[], later: string[]]>([
  ['a teacher of the former subject', [TEACHER, 'Математика'], ['""', 'Английский язык']],
  ['a purpose where none is asked for', ['для переезда'], ['""', 'ЕГЭ по математике']],
  ['what only adults learn', ['Математика', 'взрослый', 'высшая математика', 'ЕГЭ', 'год'], ['5 класс']],
  ['a price that nobody has there', ['Математика', 'онлайн', 'с 0'], ['онлайн', 'у ученика']],
  ["the pupil's name", ['да'], [SIGN_OUT]],
])(
  'whoever changes his mind sends the order of somebody who gives the last answers at once: %s',
  async (_former, ...rounds) => {
    const { sent, expected } = await compare(rounds);
    expect(sent).toBeDefined();
    expect(sent).toEqual(expected);
  },
);

const createRandom = (seed: number) => {
  let state = seed;
  return () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
};

/** Leaves out whatever the orders differ without. */
const shorten = async (rounds: string[][]) => {
  for (const name of ALL) {
    for (const [index, names] of rounds.entries()) {
      const fewer = rounds.with(
        index,
        names.filter((other) => other !== name),
      );
      const { sent, expected } = await compare(fewer);
      if (!deepEqual(sent, expected)) rounds = fewer;
    }
  }
  return rounds;
};

test('the same with any other change', { timeout: 60_000 }, async () => {
  const random = createRandom(7919);
  for (let walks = 0; walks < WALKS; walks += 1) {
    const rounds = Array.from({ length: 3 }, () => ALL.filter(() => random() < 0.2));
    const { sent, expected } = await compare(rounds);
    expect(sent, JSON.stringify(rounds)).toBeDefined();
    if (deepEqual(sent, expected)) continue;
    const shortest = await shorten(rounds);
    const found = await compare(shortest);
    expect(found.sent, JSON.stringify(shortest)).toEqual(found.expected);
  }
});

import type { OrderForClient, OrderParamsAdditionalPropertiesObject } from '../../../api';
import { PlannedLessonNumber, Sex, YesNo } from '../../../enums';
import { getDayOfWeeksAndHoursText } from '../../../orderParams';
import {
  ACCEPTED_SEX_TEXTS_MAP,
  DEADLINE_FOR_EXAM_TEXTS_MAP,
  KNOWLEDGE_LEVEL_TEXTS_MAP,
} from '../../../orderParams/constants';

/** What an order's client sees of his conditions. */
export enum ClientOrderDisplayedConditionsPropName {
  Subject = 'Subject',
  SubjectDivisions = 'SubjectDivisions',
  SubjectAdditions = 'SubjectAdditions',
  MinMaxPrice = 'MinMaxPrice',
  LessonPlace = 'LessonPlace',
  Area = 'Area',
  District = 'District',
  PupilAddress = 'PupilAddress',
  TravelDistanceOfThePupil = 'TravelDistanceOfThePupil',
  DeadlineForExam = 'DeadlineForExam',
  PlannedLessonNumber = 'PlannedLessonNumber',
  ContactName = 'ContactName',
  ClientIsTutee = 'ClientIsTutee',
  PupilCategory = 'PupilCategory',
  EducationalInstitution = 'EducationalInstitution',
  StudentCourse = 'StudentCourse',
  KnowledgeLevel = 'KnowledgeLevel',
  TeacherSex = 'TeacherSex',
  DaysOfWeeksAndHours = 'DaysOfWeeksAndHours',
}

/** Only what the client has told. */
export type OrderDisplayedConditions = {
  [Name in ClientOrderDisplayedConditionsPropName]?: { heading: string; text: string };
};

type Input = {
  order: OrderForClient;
  orderParamsAdditionalPropertiesObject: OrderParamsAdditionalPropertiesObject;
};

type Text = string | null | undefined | false;

const joined = (texts: readonly Text[], separator = ', ') => texts.filter(Boolean).join(separator);

const CLIENT_IS_TUTEE: Partial<Record<YesNo, string>> = { [YesNo.YES]: 'Да', [YesNo.NO]: 'Нет' };

const PLANNED_LESSONS: Partial<Record<PlannedLessonNumber, string>> = {
  [PlannedLessonNumber.ONE]: 'Одно занятие',
  [PlannedLessonNumber.TWO]: '2-3 занятия',
  [PlannedLessonNumber.SEVERAL]: '4-10 занятий',
  [PlannedLessonNumber.MANY]: 'Больше 10 занятий',
};

/** The row has a heading of its own. */
const withoutHeading = (schedule: string) => schedule.replace('Желаемое время для занятий:', '').trim();

/** An order's conditions in words, in the order in which they were asked. */
export const getOrderDisplayedConditions = ({
  order,
  orderParamsAdditionalPropertiesObject: properties,
}: Input): OrderDisplayedConditions => {
  const Name = ClientOrderDisplayedConditionsPropName;
  const institution = properties.educationalInstitution.value;
  const course = properties.studentCourse.value;
  const rows: [ClientOrderDisplayedConditionsPropName, heading: string, text: Text][] = [
    [Name.Subject, 'Предмет', order.subject?.name],
    [Name.PupilCategory, 'Возраст', order.pupilCategory?.name],
    [
      Name.EducationalInstitution,
      'Учебное заведение',
      typeof institution === 'string' ? institution : institution?.name,
    ],
    [Name.StudentCourse, 'Курс', course ? String(course) : ''],
    [Name.ContactName, 'Имя', order.contactName],
    [Name.ClientIsTutee, 'Сам ли клиент занимается', CLIENT_IS_TUTEE[properties.clientIsTutee.value]],
    [Name.SubjectDivisions, 'Разделы', joined(order.subjectDivisions.map(({ name }) => name.trim()))],
    [
      Name.SubjectAdditions,
      'Цели занятий',
      joined([...order.subjectAdditions.map(({ name }) => name), properties.subjectAdditionFreeText.value]),
    ],
    [Name.DeadlineForExam, 'До экзамена осталось', DEADLINE_FOR_EXAM_TEXTS_MAP[properties.deadlineForExam.value]],
    [Name.PlannedLessonNumber, 'Длительность курса', PLANNED_LESSONS[order.plannedLessonNumber]],
    [Name.KnowledgeLevel, 'Уровень знаний по предмету', KNOWLEDGE_LEVEL_TEXTS_MAP[order.pupilKnowledgeLvl]],
    [
      Name.LessonPlace,
      'Место проведения занятий',
      joined([
        order.lessonPlaceRemote && 'онлайн',
        order.lessonPlacePupil && 'у ученика',
        order.lessonPlaceTeacher && 'у репетитора',
      ]),
    ],
    [Name.Area, 'Регион', order.area?.name],
    [Name.District, 'Район', order.homeMetro?.name],
    [Name.TravelDistanceOfThePupil, 'Время на дорогу к репетитору', properties.travelDistanceOfThePupil.value],
    [Name.PupilAddress, 'Адрес', properties.pupilAddress.value?.value],
    [Name.TeacherSex, 'Пол репетитора', ACCEPTED_SEX_TEXTS_MAP.get(order.teacherSex ?? Sex.NOT_SET)],
    [
      Name.DaysOfWeeksAndHours,
      'Желаемое время занятий',
      withoutHeading(getDayOfWeeksAndHoursText(properties.daysOfWeeksAndHours.value)),
    ],
    [
      Name.MinMaxPrice,
      'Цена за 60 минут',
      joined([!!order.minPrice && `от ${order.minPrice} ₽`, !!order.maxPrice && `до ${order.maxPrice} ₽`], ' '),
    ],
  ];
  return Object.fromEntries(rows.flatMap(([name, heading, text]) => (text ? [[name, { heading, text }]] : [])));
};

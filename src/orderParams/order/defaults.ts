/*
 * Holds the field values a new order starts with, and the questions asked about the pupil in the
 * chat. The defaults also fill gaps in orders already stored: the reading of an existing order
 * spreads them under the stored fields, so another default here also changes how an incomplete
 * stored order is shown and sent back.
 */
import type { ChatQuestion, OrderParams } from '../../api/records/orderParams';
import { KnowledgeLevelId, LessonPlace, LessonsPerWeek, PlannedLessonNumber, PupilCategoryId, Sex } from '../../enums';
import { DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES } from './defaultProperties';

/** What a new order starts from. A copy shares its lists: replace them, never change them in place. */
export const DEFAULT_ORDER_PARAMS: Readonly<OrderParams> = {
  areaId: null,
  subjectId: null,
  topicId: null,
  lessonPlace: LessonPlace.NOT_SET,
  districtId: null,
  minPrice: null,
  maxPrice: null,
  pupilCategoryId: PupilCategoryId.NOT_SET,
  purpose: '',
  subjectAdditionIds: [],
  subjectDivisionIds: [],
  knowledgeLevel: KnowledgeLevelId.NOT_SET,
  lessonsPerWeek: LessonsPerWeek.ONE_TWO,
  plannedLessonNumber: PlannedLessonNumber.MANY,
  teacherSex: Sex.NOT_SET,
  minAge: null,
  maxAge: null,
  teacherStatusIds: [],
  minExperience: null,
  maxExperience: null,
  teacherIds: [],
  information: '',
  contactName: '',
  studentName: '',
  phone: '',
  orderSource: 23,
  phoneVerificationHash: null,
  testGroup: null,
  lessonDuration: 60,
  additionalProperties: DEFAULT_ORDER_PARAMS_ADDITIONAL_PROPERTIES,
};

/**
 * A stored answer carries its question's title and text with it. In the sample mathematics order
 * the text under one title differs from the wording here, so don't match old answers by text.
 */
export const QUESTIONS_IN_THE_CHAT_ARRAY: readonly ChatQuestion[] = [
  { title: 'Об ученике', text: 'Ученик скорее троечник, хорошист или отличник?' },
  { title: 'Мотивация', text: 'Насколько мотивирован?' },
  { title: 'Желаемые результаты', text: 'Каких результатов хотелось бы достичь и в какой срок?' },
  { title: 'Пожелания', text: 'Можете оставить свободный комментарий, по желанию.' },
];

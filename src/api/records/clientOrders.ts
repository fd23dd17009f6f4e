import type {
  KnowledgeLevelId,
  LessonPlace,
  LessonsPerWeek,
  OrderState,
  PlannedLessonNumber,
  Sex,
  TeacherStatus,
} from '../../enums';
import type { OrderParamsAdditionalProperty } from './orderParams';
import type { NamedItem } from './reference';

/** An order as its client sees it. */
export type OrderForClient = {
  id: number;
  orderDate: string;
  state: OrderState;
  /** Teachers may respond to it. */
  isRequestsEnabled: boolean;
  subject: NamedItem | null;
  subjectDivisions: NamedItem[];
  subjectAdditions: NamedItem[];
  pupilCategory: NamedItem | null;
  contactName: string;
  plannedLessonNumber: PlannedLessonNumber;
  lessonsPerWeek: LessonsPerWeek;
  pupilKnowledgeLvl: KnowledgeLevelId;
  lessonPlace: LessonPlace;
  /** The same three places one by one. */
  lessonPlacePupil: boolean;
  lessonPlaceTeacher: boolean;
  lessonPlaceRemote: boolean;
  area: NamedItem | null;
  homeMetro: NamedItem | null;
  teacherSex: Sex;
  teacherAgeFrom: number | null;
  teacherAgeTo: number | null;
  teacherStatuses: TeacherStatus[] | null;
  /** Whole roubles for 60 minutes, as the next. */
  minPrice: number | null;
  maxPrice: number | null;
  properties: OrderParamsAdditionalProperty[];
};

export type CreatedOrder = { order: { id: number } };

export type PublishingReadiness = { permission: boolean; comments: string };

/** When the list of the order's teachers last changed; null while it is empty. */
export type ClientOrderUpdate = { lastRelevanceDate: string | null };

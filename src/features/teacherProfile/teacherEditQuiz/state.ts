// The questionnaire that asks a new teacher for his profile: what it keeps of the answers.

import type {
  AddressSuggestion,
  CropParams,
  EditableStationInRange,
  EditableTeacher,
  InstitutionData,
  NamedItem,
  RemoteEnums,
  SubjectData,
} from '../../../api';
import { AwayConditions } from '../../../enums';
import type { PickedFile } from '../../../platform/filePicker.types';

export type TeacherEditQuizState = {
  /** As it was loaded; empty before. */
  teacher: EditableTeacher;
  minLessonPrice: number | null;
  minRemoteLessonPrice: number | null;
  pupilCategories: NamedItem[];
  knowledgeLevels: NamedItem[];

  teachingSubject?: SubjectData;
  teachingSubjectDivisions: NamedItem[];
  teachingSubjectAdditions: NamedItem[];
  teachingSubjectCategories: NamedItem[];
  teachingSubjectKnowledgeLevels: NamedItem[];
  teachingSubjectComments: string;

  lessonPlace: Pick<EditableTeacher, 'isHomeLessons' | 'isExternalLessons' | 'isRemoteLessons'>;
  /** In minutes. */
  lessonDuration: number;
  price: number;
  priceExternal: number;
  priceRemote: number;

  /** As the server has checked it. */
  teachingPlaceAddress?: AddressSuggestion;
  showOnMap: boolean;
  stationsInRange: EditableStationInRange[];
  awayConditions: AwayConditions;
  /** In minutes. */
  awayConditionsTime: number | null;

  /** Here and below: chosen from the list, or a text as it was typed. */
  educationLocality: NamedItem | string;
  educationInstitution: InstitutionData | string;
  educationInstitutionDivision: NamedItem | string;
  educationSpeciality: string;
  educationGraduationYear: number | '';
  educationComments: string;

  teacherStatus?: EditableTeacher['teacherStatus'];
  /** When a student or postgraduate finishes. */
  statusRelevantDate: string;
  /** Where a school or college teacher works. */
  statusLocality?: NamedItem;
  statusInstitution?: InstitutionData;
  /** Of a native speaker. */
  statusCountry?: NamedItem;
  statusRussianLevel?: RemoteEnums['russianLevels'][number];
  /** The site tells where he works. */
  isStatusDisplay: boolean;

  photo?: PickedFile;
  photoSize?: { width: number; height: number };
  /** For the card of the profile. */
  rectCropParams?: CropParams;
  /** For the round portrait. */
  squareCropParams?: CropParams;

  /** What the last check of a step found, by field. */
  invalidMessages: InvalidMessages;
  /** Of the load. */
  error: unknown;
  /** The load has not ended yet. */
  initialRequest: boolean;
  saveRequest: boolean;
  nextStepLoading: boolean;
  /** All is saved, the photo too. */
  complete: boolean;
  /** In percent. */
  photoLoadingProgress: number;
};

export type InvalidMessages = { [Field in keyof TeacherEditQuizState]?: string };

export const teacherEditQuizInitialState: TeacherEditQuizState = {
  teacher: {} as EditableTeacher,
  minLessonPrice: null,
  minRemoteLessonPrice: null,
  pupilCategories: [],
  knowledgeLevels: [],

  teachingSubject: undefined,
  teachingSubjectDivisions: [],
  teachingSubjectAdditions: [],
  teachingSubjectCategories: [],
  teachingSubjectKnowledgeLevels: [],
  teachingSubjectComments: '',

  lessonPlace: { isHomeLessons: false, isExternalLessons: false, isRemoteLessons: false },
  lessonDuration: 0,
  price: 0,
  priceExternal: 0,
  priceRemote: 0,

  teachingPlaceAddress: undefined,
  showOnMap: true,
  stationsInRange: [],
  // Not among the answers: who travels must choose one.
  awayConditions: AwayConditions.WITHOUT_CONDITIONS,
  awayConditionsTime: null,

  educationLocality: '',
  educationInstitution: '',
  educationInstitutionDivision: '',
  educationSpeciality: '',
  educationGraduationYear: '',
  educationComments: '',

  teacherStatus: undefined,
  statusRelevantDate: '',
  statusLocality: undefined,
  statusInstitution: undefined,
  statusCountry: undefined,
  statusRussianLevel: undefined,
  isStatusDisplay: true,

  photo: undefined,
  photoSize: undefined,
  rectCropParams: undefined,
  squareCropParams: undefined,

  invalidMessages: {},
  error: null,
  initialRequest: true,
  saveRequest: false,
  nextStepLoading: false,
  complete: false,
  photoLoadingProgress: 0,
};

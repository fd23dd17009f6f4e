import { type EditableTeacher, EntityChangesState, type RemoteEnums, type TeacherValidationResult } from '../../../api';

/** The profile, and what the server thinks of it. */
export type ProfileState = {
  /** Absent until it has been loaded. */
  teacher?: EditableTeacher;
  teacherInfoRequest: boolean;
  loadingError: boolean;
  /** A change waits for the server or is on its way. */
  saveRequest: boolean;
  /** A photo or a document is on its way, whether its editor is still open or not. */
  uploadRequest: boolean;
  /** Says that the last changes are not on the server, and why; empty when they are. */
  savingError: string;
  validationResult?: TeacherValidationResult;
  changesState: EntityChangesState;
  minLessonPrice: number;
  minRemoteLessonPrice: number;
  allRussianLevels: RemoteEnums['russianLevels'];
};

export const profileInitialState: ProfileState = {
  teacher: undefined,
  teacherInfoRequest: true,
  loadingError: false,
  saveRequest: false,
  uploadRequest: false,
  savingError: '',
  validationResult: undefined,
  changesState: EntityChangesState.NotSet,
  minLessonPrice: 0,
  minRemoteLessonPrice: 0,
  allRussianLevels: [],
};

import type {
  Certificate,
  EditableEducation,
  EditableTeacher,
  EditableTeachingPlace,
  EditableTeachingSubject,
} from '../../../api';
import type { Draft } from './rules/lists';

/* The profile's entries as their editors hold them. */

export type EditedSubject = Draft<EditableTeachingSubject>;
export type EditedEducation = Omit<Draft<EditableEducation>, 'graduationYear'> & { graduationYear?: number };
export type EditedTeachingPlace = Draft<EditableTeachingPlace>;
export type EditedCertificate = Draft<Certificate>;

/** The part of the profile that tells who the teacher is by trade. */
export type EditedStatus = Pick<
  EditableTeacher,
  | 'teacherStatus'
  | 'statusInstitution'
  | 'statusRelevantDate'
  | 'russianLevel'
  | 'isStatusDisplay'
  | 'homeCountry'
  | 'locality'
>;

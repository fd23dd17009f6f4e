import { avatarEditInitialState } from './avatar';
import { certificateEditInitialState } from './certificate';
import { editEducationInitialState } from './education';
import { profileInitialState } from './profileState';
import { editStatusInitialState } from './status';
import { editSubjectInitialState } from './subject';
import { editTeachingPlaceInitialState } from './teachingPlace';

export const teacherEditInitialState = {
  ...profileInitialState,
  editAvatar: avatarEditInitialState,
  editCertificate: certificateEditInitialState,
  editSubject: editSubjectInitialState,
  editEducation: editEducationInitialState,
  editStatus: editStatusInitialState,
  editTeachingPlace: editTeachingPlaceInitialState,
};

export type TeacherEditState = typeof teacherEditInitialState;

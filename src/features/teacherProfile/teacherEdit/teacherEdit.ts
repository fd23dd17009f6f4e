import { useEffect } from 'react';
import type { AreaData, EditableEducation, EditableTeacher } from '../../../api';
import { AppEvents, emit, TeacherProfileEvents, useEvent } from '../../../app/events';
import { type SetState, type UseStore, useControls, useLocalStore, useSelector } from '../../../app/store';
import { askBeforeClosing } from '../../../platform/askBeforeClosing';
import { avatarEditInitialState, createAvatarEditControls } from './avatar';
import { certificateEditInitialState, createCertificateEditControls } from './certificate';
import type { EditedCertificate, EditedStatus, EditedSubject, EditedTeachingPlace } from './drafts';
import { createEditorPart } from './editorPart';
import { createEducationEditControls, editEducationInitialState } from './education';
import { renewEditors } from './openEditors';
import { createProfile } from './profile';
import { type Draft, getUpdatedList } from './rules';
import { type TeacherEditState, teacherEditInitialState } from './state';
import { createStatusEditControls, editStatusInitialState } from './status';
import { createSubjectEditControls, editSubjectInitialState } from './subject';
import { createTeachingPlaceEditControls, editTeachingPlaceInitialState } from './teachingPlace';

type LessonFormat = Partial<Pick<EditableTeacher, 'isHomeLessons' | 'isExternalLessons' | 'isRemoteLessons'>>;

const without = <Entry extends { id: number }>(entries: readonly Entry[], id: number) =>
  entries.filter((entry) => entry.id !== id);

export const createTeacherEditControls = (
  getState: () => TeacherEditState,
  setState: SetState<TeacherEditState>,
  refreshUserInfo: () => void,
) => {
  const profile = createProfile(getState, setState, {
    onClose: () => {
      groups.avatarEditControls.reset();
      groups.certificateEditControls.reset();
      groups.subjectEditControls.closeSubjectEditor();
      groups.educationEditControls.closeEducationEditor();
      groups.statusEditControls.closeStatusEditor();
      groups.teachingPlaceEditControls.closeTeachingPlaceEditor();
    },
    onStored: () => {
      emit(TeacherProfileEvents.CHANGE_PROFILE);
      refreshUserInfo();
    },
    onReread: (before, now) => {
      const editors = renewEditors(getState(), before, now);
      if (editors) setState(editors);
      return !!editors;
    },
  });
  const { initialize, retryLoading, reread, retrySaving, isUnsaved, change } = profile;
  const merge = (changes: Partial<EditableTeacher>) => change((teacher) => ({ ...teacher, ...changes }));

  const controls = {
    initialize,
    retryLoading,
    reread,
    retrySaving,
    isUnsaved,

    saveTeacherInformation: (information: string) => merge({ information }),
    saveTeacherStatus: (status: EditedStatus) => merge(status),
    /** Sets all prices to 0: they were for a lesson of the former length. */
    saveLessonDuration: (lessonDuration: number) =>
      change((teacher) => ({
        ...teacher,
        lessonDuration,
        teachingSubjects: teacher.teachingSubjects.map((subject) => ({
          ...subject,
          price: 0,
          priceExternal: 0,
          priceRemote: 0,
        })),
      })),
    saveLessonFormat: (format: LessonFormat) => merge(format),
    /** Removes all addresses: they are in the former region. */
    saveArea: (area: AreaData) => merge({ area, teachingPlaces: [] }),

    saveCertificate: (item: EditedCertificate) =>
      change((teacher) => ({ ...teacher, certificates: getUpdatedList({ item, items: teacher.certificates }) })),
    deleteCertificate: (id: number) =>
      change((teacher) => ({ ...teacher, certificates: without(teacher.certificates, id) })),
    saveEducation: (item: Draft<EditableEducation>) =>
      change((teacher) => ({ ...teacher, educations: getUpdatedList({ item, items: teacher.educations }) })),
    deleteEducation: (id: number) => change((teacher) => ({ ...teacher, educations: without(teacher.educations, id) })),
    saveSubject: (item: EditedSubject) =>
      change((teacher) => ({
        ...teacher,
        teachingSubjects: getUpdatedList({ item, items: teacher.teachingSubjects }),
      })),
    deleteSubject: (id: number) =>
      change((teacher) => ({ ...teacher, teachingSubjects: without(teacher.teachingSubjects, id) })),
    saveTeachingPlace: (item: EditedTeachingPlace) =>
      change((teacher) => ({ ...teacher, teachingPlaces: getUpdatedList({ item, items: teacher.teachingPlaces }) })),
    deleteTeachingPlace: (id: number) =>
      change((teacher) => ({ ...teacher, teachingPlaces: without(teacher.teachingPlaces, id) })),
  };

  const groups = {
    controls,
    avatarEditControls: createAvatarEditControls(
      createEditorPart(getState, setState, 'editAvatar', avatarEditInitialState),
      profile,
    ),
    certificateEditControls: createCertificateEditControls(
      createEditorPart(getState, setState, 'editCertificate', certificateEditInitialState),
      profile,
    ),
    subjectEditControls: createSubjectEditControls(
      createEditorPart(getState, setState, 'editSubject', editSubjectInitialState),
      getState,
    ),
    educationEditControls: createEducationEditControls(
      createEditorPart(getState, setState, 'editEducation', editEducationInitialState),
    ),
    statusEditControls: createStatusEditControls(
      createEditorPart(getState, setState, 'editStatus', editStatusInitialState),
    ),
    teachingPlaceEditControls: createTeachingPlaceEditControls(
      createEditorPart(getState, setState, 'editTeachingPlace', editTeachingPlaceInitialState),
    ),
  };
  return groups;
};

/** The teacher's own profile, section by section. */
export const useTeacherEdit = (useStore: UseStore = useLocalStore) => {
  const { refreshUserInfo } = useSelector(({ session }) => session.controls);
  const [getState, setState] = useStore(teacherEditInitialState);
  const groups = useControls(() => createTeacherEditControls(getState, setState, refreshUserInfo));
  useEffect(() => askBeforeClosing(groups.controls.isUnsaved), [groups]);
  useEvent(AppEvents.FOREGROUND_STATE, groups.controls.reread);
  return { state: getState(), ...groups };
};

declare module '../../../app/store' {
  interface Slices {
    teacherEdit: ReturnType<typeof useTeacherEdit>;
  }
}

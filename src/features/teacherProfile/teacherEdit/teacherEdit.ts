/*
 * Turns edits of a teacher's profile into functions from the present teacher to the next one, and
 * connects the sections' editors to one shared state. The save and delete methods hand such
 * functions to the profile's `change`, while an unfinished draft stays in its editor's own part of
 * the state. Saves of entries and of the status also read that part's `opened`, so they have to
 * run before the editor is reset. Closing the profile resets the editors; storing it announces the
 * change and refreshes the user's information.
 */
import { useEffect } from 'react';
import type { AreaData, EditableEducation, EditableTeacher } from '../../../api';
import { emit, TeacherProfileEvents } from '../../../app/events';
import { type SetState, type UseStore, useControls, useLocalStore, useSelector } from '../../../app/store';
import { keepChanges, type Related } from '../../../app/utils';
import { askBeforeClosing } from '../../../platform/askBeforeClosing';
import { avatarEditInitialState, createAvatarEditControls } from './avatar';
import { certificateEditInitialState, createCertificateEditControls } from './certificate';
import type { EditedCertificate, EditedStatus, EditedSubject, EditedTeachingPlace } from './drafts';
import { createEditorPart } from './editorPart';
import { createEducationEditControls, editEducationInitialState } from './education';
import { createProfile } from './profile';
import type { Draft } from './rules';
import { type TeacherEditState, teacherEditInitialState } from './state';
import { createStatusEditControls, editStatusInitialState, toEditedStatus } from './status';
import { createSubjectEditControls, editSubjectInitialState } from './subject';
import { createTeachingPlaceEditControls, editTeachingPlaceInitialState } from './teachingPlace';

/**
 * A caller may pass just the flag it changes: with `{ isHomeLessons: true }`, `merge` leaves the
 * other two as they were.
 */
type LessonFormat = Partial<Pick<EditableTeacher, 'isHomeLessons' | 'isExternalLessons' | 'isRemoteLessons'>>;

/** All that depends on his trade, but not whether others see it. */
const TRADE: Related<EditedStatus> = [
  ['teacherStatus', 'statusInstitution', 'statusRelevantDate', 'russianLevel', 'homeCountry', 'locality'],
];

export const createTeacherEditControls = (
  getState: () => TeacherEditState,
  setState: SetState<TeacherEditState>,
  refreshUserInfo: () => void,
) => {
  // `groups` is declared further down, so `onClose` may mention it here but must not run before
  // `groups` is assigned: a call while the controls are still being built would throw a
  // ReferenceError.
  const profile = createProfile(setState, {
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
  });
  const { initialize, retryLoading, readNow, retrySaving, isUnsaved, change, entries } = profile;
  // Shallow: a list or nested object in `changes` replaces the former one whole. It builds on the
  // teacher that `change` passes in, not on a copy read earlier, which could bring back old
  // values.
  const merge = (changes: Partial<EditableTeacher>) => change((teacher) => ({ ...teacher, ...changes }));

  const controls = {
    initialize,
    retryLoading,
    readNow,
    retrySaving,
    isUnsaved,
    getFirstId: entries.getFirstId,

    saveTeacherInformation: (information: string) => merge({ information }),
    saveTeacherStatus: (status: EditedStatus) => {
      // Read before `change` is called, so that the callback keeps the status the editing began
      // with even if the editor's state is different by the time it runs.
      const { opened } = getState().editStatus;
      // Spread last, so what `keepChanges` returns wins over the teacher's own fields, and fields
      // it doesn't return stay as they are.
      return change((teacher) => ({ ...teacher, ...keepChanges(toEditedStatus(teacher), opened, status, TRADE) }));
    },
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
    // Unlike a new duration or a new region, a new format leaves prices and addresses alone.
    saveLessonFormat: (format: LessonFormat) => merge(format),
    /** Removes all addresses: they are in the former region. */
    saveArea: (area: AreaData) => merge({ area, teachingPlaces: [] }),

    saveCertificate: (item: EditedCertificate) =>
      change(entries.put('certificates', item, getState().editCertificate.opened)),
    deleteCertificate: (id: number) => change(entries.remove('certificates', id)),
    saveEducation: (item: Draft<EditableEducation>) =>
      change(entries.put('educations', item, getState().editEducation.opened)),
    deleteEducation: (id: number) => change(entries.remove('educations', id)),
    saveSubject: (item: EditedSubject) => change(entries.put('teachingSubjects', item, getState().editSubject.opened)),
    deleteSubject: (id: number) => change(entries.remove('teachingSubjects', id)),
    saveTeachingPlace: (item: EditedTeachingPlace) =>
      change(entries.put('teachingPlaces', item, getState().editTeachingPlace.opened)),
    deleteTeachingPlace: (id: number) => change(entries.remove('teachingPlaces', id)),
  };

  // Every editor part is bound to one key of the state and that key's initial values, so a reset
  // of one leaves the other drafts alone. The keys have to agree with those that `controls` reads,
  // such as `editStatus`. Editors that need more than their own part receive `profile` or
  // `getState` as well.
  const groups = {
    controls,
    avatarEditControls: createAvatarEditControls(
      createEditorPart(getState, setState, 'editAvatar', avatarEditInitialState),
      profile,
    ),
    certificateEditControls: createCertificateEditControls(
      createEditorPart(getState, setState, 'editCertificate', certificateEditInitialState),
      profile,
      getState,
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
  // Passes the functions themselves, so that unsaved changes can be asked about at the moment of
  // closing and not just as they stood at this render. What `askBeforeClosing` returns becomes the
  // effect's cleanup, and new `groups` make the effect run again.
  useEffect(() => askBeforeClosing(groups.controls.isUnsaved, groups.controls.retrySaving), [groups]);
  return { state: getState(), ...groups };
};

/**
 * The slice's type is derived from the hook, so a control added above reaches the store's type
 * without a second declaration.
 */
declare module '../../../app/store' {
  interface Slices {
    teacherEdit: ReturnType<typeof useTeacherEdit>;
  }
}

import type { EditableTeacher } from '../../../api';
import { deepEqual } from '../../../app/store';
import { getLocality } from './education';
import type { TeacherEditState } from './state';
import { toEditedStatus } from './status';

type WithId = { id?: number | null };

/** An entry that was added here since the last reading: the server knows it by another id. */
const isOnlyHere = (entry: WithId | undefined, now: readonly WithId[]) =>
  !!entry?.id && entry.id < 0 && !now.some(({ id }) => id === entry.id);

/** As it is now, if nothing was changed in the editor. An entry that was deleted elsewhere becomes a new one. */
const renew = <Entry extends WithId>(entry: Entry, before: readonly Entry[], now: readonly Entry[]): Entry => {
  const isSame = ({ id }: Entry) => id === entry.id;
  const former = before.find(isSame);
  if (!entry.id || !former) return entry;
  const current = now.find(isSame);
  if (!current) return { ...entry, id: undefined };
  return deepEqual(entry, former) ? current : entry;
};

/**
 * The editors that are open while the profile has been read anew: each save replaces an entry whole. Nothing where that
 * can't be done.
 */
export const renewEditors = (
  { editCertificate, editSubject, editEducation, editStatus, editTeachingPlace }: TeacherEditState,
  before: EditableTeacher,
  now: EditableTeacher,
): Partial<TeacherEditState> | undefined => {
  const { certificate } = editCertificate;
  const { editedSubject: subject } = editSubject;
  const { editedEducation: education } = editEducation;
  const { editedTeachingPlace: place } = editTeachingPlace;
  if (
    isOnlyHere(certificate, now.certificates) ||
    isOnlyHere(subject, now.teachingSubjects) ||
    isOnlyHere(education, now.educations) ||
    isOnlyHere(place, now.teachingPlaces)
  )
    return undefined;

  const editedEducation = renew(education, before.educations, now.educations);
  const isStatusChanged = !deepEqual(editStatus.editedStatus, toEditedStatus(before));
  return {
    editCertificate: { ...editCertificate, certificate: renew(certificate, before.certificates, now.certificates) },
    editSubject: {
      ...editSubject,
      editedSubject: subject && renew(subject, before.teachingSubjects, now.teachingSubjects),
    },
    editEducation: {
      ...editEducation,
      editedEducation,
      ...(editedEducation !== education && editedEducation.id && { educationLocality: getLocality(editedEducation) }),
    },
    editTeachingPlace: {
      ...editTeachingPlace,
      editedTeachingPlace: renew(place, before.teachingPlaces, now.teachingPlaces),
    },
    editStatus: isStatusChanged ? editStatus : { ...editStatus, editedStatus: toEditedStatus(now) },
  };
};

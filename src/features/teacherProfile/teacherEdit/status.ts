import {
  type EditableTeacher,
  getInstitutionsMW,
  getSchoolsMW,
  type InstitutionData,
  type NamedItem,
} from '../../../api';
import { dayjs } from '../../../app/dates';
import { RussianLevel, TeacherStatus } from '../../../enums';
import type { EditedStatus } from './drafts';
import type { EditorPart } from './editorPart';
import { getStatusValidity, statusValidity } from './rules';

const emptyStatus: EditedStatus = {
  teacherStatus: undefined,
  statusInstitution: undefined,
  statusRelevantDate: null,
  russianLevel: RussianLevel.Unknown,
  isStatusDisplay: true,
  locality: undefined,
  homeCountry: undefined,
};

export const editStatusInitialState = {
  visible: false,
  editedStatus: emptyStatus,
  opened: emptyStatus,
  validity: statusValidity(),
};

export const toEditedStatus = (teacher: EditedStatus): EditedStatus => ({
  teacherStatus: teacher.teacherStatus,
  statusInstitution: teacher.statusInstitution,
  statusRelevantDate: teacher.statusRelevantDate,
  russianLevel: teacher.russianLevel,
  isStatusDisplay: teacher.isStatusDisplay,
  homeCountry: teacher.homeCountry,
  locality: teacher.statusInstitution?.locality ?? null,
});

/** When a student or postgraduate finishes, also where the server writes it as a Russian date. */
export const readGraduationDate = (written?: string | null) =>
  written ? [dayjs(written, 'DD.MM.YYYY', true), dayjs(written)].find((date) => date.isValid()) : undefined;

export const createStatusEditControls = (editor: EditorPart<typeof editStatusInitialState>) => {
  /** Clears the messages of the fields that change. */
  const edit = (changes: Partial<EditedStatus>) => {
    const { editedStatus, validity } = editor.get();
    const cleared = Object.fromEntries(Object.keys(changes).map((field) => [field, '']));
    editor.change({ editedStatus: { ...editedStatus, ...changes }, validity: { ...validity, ...cleared } });
  };

  return {
    openStatusEditor: (editedStatus: EditedStatus) =>
      editor.change({ visible: true, editedStatus, opened: editedStatus }),
    closeStatusEditor: editor.reset,

    /** Empties all other fields: which of them there are depends on the status. */
    setTeacherStatus: (teacherStatus: EditableTeacher['teacherStatus']) =>
      editor.change({ editedStatus: { ...emptyStatus, teacherStatus }, validity: statusValidity() }),
    setStatusRelevantDate: (statusRelevantDate: string) => edit({ statusRelevantDate }),
    setLocality: (locality: NamedItem) => edit({ locality, statusInstitution: undefined }),
    /** A school teacher chooses among schools, the others among colleges and universities. */
    searchInstitutions: (search: { query: string; localityId: number }) =>
      editor.get().editedStatus.teacherStatus?.id === TeacherStatus.SCHOOL_TEACHER
        ? getSchoolsMW(search)
        : getInstitutionsMW(search),
    setStatusInstitution: (statusInstitution: InstitutionData) => edit({ statusInstitution }),
    toggleIsStatusDisplay: () => {
      const { editedStatus } = editor.get();
      editor.change({ editedStatus: { ...editedStatus, isStatusDisplay: !editedStatus.isStatusDisplay } });
    },
    setRussianLevel: (russianLevel: RussianLevel) => edit({ russianLevel }),
    setHomeCountry: (homeCountry: NamedItem) => edit({ homeCountry }),

    /** Closes the editor when all is well. */
    checkValidity: ({ onValid }: { onValid: (status: EditedStatus) => void }) => {
      const { editedStatus } = editor.get();
      const validity = getStatusValidity(editedStatus);
      if (validity.invalid) return editor.change({ validity });
      onValid(editedStatus);
      editor.reset();
    },
  };
};

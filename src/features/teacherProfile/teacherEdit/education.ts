import { type EditableEducation, getInstitutionsMW, type InstitutionData, type NamedItem } from '../../../api';
import type { EditedEducation } from './drafts';
import type { Check, EditorPart } from './editorPart';
import { type Draft, educationValidity, getEducationValidity } from './rules';

const emptyEducation: EditedEducation = {
  isVerified: false,
  localityName: null,
  institution: null,
  institutionName: null,
  institutionDivision: null,
  divisionName: null,
  facultyName: null,
  speciality: '',
  comments: '',
};

export const editEducationInitialState = {
  visible: false,
  /** The city, from the list or as it was typed. */
  educationLocality: null as NamedItem | string | null,
  editedEducation: emptyEducation,
  /** The profile's entry as the editing began with it. */
  opened: undefined as EditedEducation | undefined,
  validity: educationValidity(),
};

type EducationEditor = typeof editEducationInitialState;

/** What was chosen from the list goes into one field, what was typed into the other. */
export const toChosenAndTyped = <Item extends object>(
  value: Item | string,
): [chosen: Item | null, typed: string | null] => (typeof value === 'string' ? [null, value] : [value, null]);

/** The city where it was, from the list or as it was typed. */
const getLocality = ({ institution, localityName }: EditedEducation) =>
  institution ? institution.locality : localityName;

export const createEducationEditControls = (editor: EditorPart<EducationEditor>) => {
  const edit = (changes: Partial<EditedEducation>) =>
    editor.change({ editedEducation: { ...editor.get().editedEducation, ...changes }, validity: educationValidity() });
  /** For a change of a field on which all the following ones depend. */
  const beginAnew = (): EditedEducation => ({ ...emptyEducation, id: editor.get().editedEducation.id });

  return {
    /** With an entry of the profile, or without one for a new education. */
    openEducationEditor: (education?: EditedEducation) =>
      editor.change({
        visible: true,
        ...(education && {
          educationLocality: getLocality(education),
          editedEducation: education,
          opened: education,
        }),
      }),
    closeEducationEditor: editor.reset,

    setLocality: (educationLocality: NamedItem | string) =>
      editor.change({ educationLocality, editedEducation: beginAnew(), validity: educationValidity() }),
    searchInstitutions: getInstitutionsMW,
    setInstitution: (value: InstitutionData | string) => {
      const [institution, institutionName] = toChosenAndTyped(value);
      edit({ ...beginAnew(), institution, institutionName });
    },
    setInstitutionDivision: (value: NamedItem | string) => {
      const [institutionDivision, divisionName] = toChosenAndTyped(value);
      edit({ institutionDivision, divisionName });
    },
    setSpeciality: (speciality = '') => edit({ speciality }),
    setGraduationYear: ({ year }: { year: number }) => edit({ graduationYear: year }),
    setComments: (comments: string) => {
      const { editedEducation, validity } = editor.get();
      editor.change({ editedEducation: { ...editedEducation, comments }, validity: { ...validity, comments: '' } });
    },

    /** Closes the editor when all is well. */
    checkValidity: ({ onValid, onInvalid }: Check<Draft<EditableEducation>, EducationEditor['validity']>) => {
      const { educationLocality, editedEducation } = editor.get();
      const validity = getEducationValidity({ educationLocality, editedEducation });
      const { graduationYear } = editedEducation;
      if (validity.invalid || !graduationYear) {
        editor.change({ validity });
        return onInvalid?.(validity);
      }
      const localityName = typeof educationLocality === 'string' ? educationLocality : null;
      onValid({ ...editedEducation, graduationYear, localityName });
      editor.reset();
    },
  };
};

import {
  type EditableTeacher,
  getKnowledgeLevelsMW,
  getPupilCategoriesMW,
  getSubjectsGroupsFullMW,
  type NamedItem,
  type SubjectData,
  type SubjectGroupData,
} from '../../../api';
import { createLoad } from '../../../app/load';
import { CacheExpirationTime } from '../../../services';
import type { EditedSubject } from './drafts';
import type { Check, EditorPart } from './editorPart';
import { getSubjectValidity, subjectValidity, toggleItemInList } from './rules';

export const editSubjectInitialState = {
  editorVisibility: false,
  /** The lists to choose from have come. */
  initialized: false,
  loadingError: false,
  allSubjects: [] as SubjectGroupData[],
  pupilCategories: [] as NamedItem[],
  knowledgeLevels: [] as NamedItem[],
  /** Absent until the subject of a new entry has been chosen. */
  editedSubject: undefined as EditedSubject | undefined,
  /** The profile's entry as the editing began with it. */
  opened: undefined as EditedSubject | undefined,
  validity: subjectValidity(),
};

type SubjectEditor = typeof editSubjectInitialState;
type Conditions = { teacher?: EditableTeacher; minLessonPrice: number; minRemoteLessonPrice: number };
type ListField = 'divisions' | 'knowledgeLevels' | 'additions' | 'categories';
type PriceField = 'price' | 'priceExternal' | 'priceRemote';

const inSession = { expiresIn: CacheExpirationTime.Session };

const withoutChoices = (subject: SubjectData): EditedSubject => ({
  subject,
  divisions: [],
  additions: [],
  categories: [],
  knowledgeLevels: [],
  categoriesString: '',
  comments: '',
  pureComments: '',
  price: 0,
  priceExternal: 0,
  priceRemote: 0,
});

export const createSubjectEditControls = (editor: EditorPart<SubjectEditor>, getConditions: () => Conditions) => {
  const edit = (changes: Partial<EditedSubject>, field?: ListField | PriceField) => {
    const { editedSubject, validity } = editor.get();
    if (!editedSubject) return;
    editor.change({
      editedSubject: { ...editedSubject, ...changes },
      validity: field ? { ...validity, [field]: '' } : validity,
    });
  };
  const toggleIn = (field: ListField) => (item: NamedItem) =>
    edit({ [field]: toggleItemInList({ item, list: editor.get().editedSubject?.[field] ?? [] }) }, field);
  const setIn = (field: PriceField) => (price: number) => edit({ [field]: price }, field);

  const load = createLoad({
    call: () =>
      Promise.all([
        getSubjectsGroupsFullMW(inSession),
        getPupilCategoriesMW(inSession),
        getKnowledgeLevelsMW(inSession),
      ]),
    tell: (_loading, error) => editor.change({ loadingError: !!error }),
    take: ([allSubjects, pupilCategories, knowledgeLevels]) => {
      // A subject chosen while the lists were loading gets its divisions and additions from them.
      const { editedSubject } = editor.get();
      const offered = allSubjects
        .flatMap(({ subjects }) => subjects)
        .find(({ id }) => id === editedSubject?.subject.id);
      editor.change({
        editedSubject: editedSubject && { ...editedSubject, subject: offered ?? editedSubject.subject },
        allSubjects,
        pupilCategories,
        knowledgeLevels,
        initialized: true,
      });
    },
  });

  return {
    /** With an entry of the profile, or without one for a new subject. */
    openSubjectEditor: (editedSubject?: EditedSubject) => {
      editor.change({ editorVisibility: true, editedSubject, opened: editedSubject });
      load();
    },
    retryLoading: load,
    closeSubjectEditor: () => {
      load.cancel();
      editor.reset();
    },

    /** Goes on with the profile's entry for this subject, or with a new one: nothing of the former subject's stays. */
    setSubject: (subject: SubjectData) => {
      const taught = getConditions().teacher?.teachingSubjects.find((entry) => entry.subject.id === subject.id);
      const editedSubject = taught ? { ...taught, subject } : withoutChoices(subject);
      editor.change({ editedSubject, opened: taught, validity: subjectValidity() });
    },
    toggleDivision: toggleIn('divisions'),
    toggleKnowledgeLevel: toggleIn('knowledgeLevels'),
    toggleAddition: toggleIn('additions'),
    toggleCategory: toggleIn('categories'),
    setPrice: setIn('price'),
    setPriceExternal: setIn('priceExternal'),
    setPriceRemote: setIn('priceRemote'),
    setPureComments: (pureComments: string) => edit({ pureComments }),

    /** The editor stays open. */
    checkValidity: ({ onValid, onInvalid }: Check<EditedSubject, SubjectEditor['validity']>) => {
      const { teacher, ...prices } = getConditions();
      if (!teacher) return;
      const { editedSubject } = editor.get();
      const found = getSubjectValidity({ ...teacher, ...prices, editedSubject });
      // Where the catalogue has no divisions of a subject, none can be chosen.
      const hasDivisions = !editedSubject || editedSubject.subject.divisions.length > 0;
      const validity = hasDivisions ? found : subjectValidity({ ...found, divisions: '' });
      if (validity.invalid) {
        editor.change({ validity });
        onInvalid?.(validity);
      } else if (editedSubject) onValid(editedSubject);
    },
  };
};

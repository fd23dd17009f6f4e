import { EntityChangesState, type TeacherValidationResult } from '../../../api';
import { dayjs } from '../../../app/dates';
import type { Slices } from '../../../app/store';
import { TeacherStatus } from '../../../enums';
import { getNumEnding } from '../../../orderParams';
import { getAddressString, getStationsString } from './rules';
import { editStatusInitialState, toEditedStatus } from './status';

type Section = 'photo' | 'educations' | 'teachingPlaces' | 'teachingSubjects';

/** What the server says of one section. */
const getVerdictOn = (section: Section, validationResult?: TeacherValidationResult) => {
  const { valid = true, messages = [] } = validationResult?.groups[section] ?? {};
  return { valid, messages };
};

/* The whole profile */

export const selectTeacherEdit = ({ teacherEdit: { state, controls } }: Slices) => ({
  teacherInfoRequest: state.teacherInfoRequest,
  loadingError: state.loadingError,
  saveRequest: state.saveRequest,
  uploadRequest: state.uploadRequest,
  savingError: state.savingError,
  valid: state.validationResult?.valid,
  controls,
});

export const selectControls = ({ teacherEdit: { controls } }: Slices) => ({ controls });

type ValidityMessage = { type: 'success' | 'info' | 'danger'; message: string };

const PUBLISHED: ValidityMessage = { type: 'success', message: 'Анкета заполнена правильно и опубликована' };

const validityMessages: { [State in EntityChangesState]?: ValidityMessage } = {
  [EntityChangesState.New]: {
    type: 'info',
    message: 'Анкета заполнена корректно и будет опубликована после проверки',
  },
  [EntityChangesState.PartiallyProcessed]: {
    type: 'info',
    message:
      'Анкета заполнена корректно. Некоторые изменения уже опубликованы, а некоторые будут опубликованы после проверки.',
  },
  [EntityChangesState.NotSet]: PUBLISHED,
  [EntityChangesState.Moderated]: PUBLISHED,
  [EntityChangesState.FullyProcessed]: PUBLISHED,
};

export const selectValidityMessage = ({ teacherEdit: { state } }: Slices): ValidityMessage => {
  const { validationResult, changesState } = state;
  if (validationResult?.valid === false) return { type: 'danger', message: 'Анкета заполнена некорректно' };
  return (validationResult && validityMessages[changesState]) ?? { type: 'danger', message: '' };
};

/* Who the teacher is */

export const selectBaseInfo = ({ teacherEdit: { state, controls } }: Slices) => {
  const { teacher } = state;
  if (!teacher) return { teacherName: '', dateOfBirth: '', experience: '', controls };
  const { firstName, patrName, lastName, birthDate, teachingStartDate, experience } = teacher;
  const [, ...monthAndYear] = dayjs(teachingStartDate).format('D MMMM YYYY').split(' ');
  const years = getNumEnding(experience, ['год', 'года', 'лет']);
  return {
    teacherName: [firstName, patrName, lastName].join(' '),
    dateOfBirth: dayjs(birthDate).format('LL'),
    experience: `с ${monthAndYear.join(' ')} (${experience} ${years})`,
    controls,
  };
};

export const selectTeacherAvatar = ({ teacherEdit: { state, avatarEditControls } }: Slices) => ({
  ...state.editAvatar,
  photoPathSquareLarge: state.teacher?.photoPathSquareLarge ?? '',
  ...getVerdictOn('photo', state.validationResult),
  avatarEditControls,
});

export const selectTeacherInformation = ({ teacherEdit: { state } }: Slices) => ({
  information: state.teacher?.information ?? '',
});

export const selectTeacherStatus = ({ teacherEdit: { state, controls } }: Slices) => {
  const status = toEditedStatus(state.teacher ?? editStatusInitialState.editedStatus);
  const level = state.allRussianLevels.find(({ value }) => value === status.russianLevel);
  return {
    ...status,
    russianLevelName: (status.teacherStatus?.id === TeacherStatus.NATIVE_SPEAKER && level?.name) || '',
    controls,
  };
};

export const selectStatusEditor = ({ teacherEdit: { state, statusEditControls } }: Slices) => ({
  ...state.editStatus,
  allRussianLevels: state.allRussianLevels,
  statusEditControls,
});

export const selectEducations = ({ teacherEdit: { state, controls } }: Slices) => ({
  educations: state.teacher?.educations ?? [],
  ...getVerdictOn('educations', state.validationResult),
  controls,
});

export const selectEducationEditor = ({ teacherEdit: { state, educationEditControls } }: Slices) => ({
  ...state.editEducation,
  educationEditControls,
});

export const selectCertificates = ({ teacherEdit: { state, controls, certificateEditControls } }: Slices) => ({
  certificates: state.teacher?.certificates ?? [],
  controls,
  certificateEditControls,
});

export const selectCertificateEditor = ({ teacherEdit: { state, certificateEditControls } }: Slices) => ({
  editCertificate: state.editCertificate,
  certificateEditControls,
});

/* How and where he teaches */

export const selectLessonDuration = ({ teacherEdit: { state, controls } }: Slices) => ({
  lessonDuration: state.teacher?.lessonDuration ?? 0,
  controls,
});

export const selectLessonFormat = ({ teacherEdit: { state, controls } }: Slices) => ({
  isHomeLessons: state.teacher?.isHomeLessons ?? false,
  isExternalLessons: state.teacher?.isExternalLessons ?? false,
  isRemoteLessons: state.teacher?.isRemoteLessons ?? false,
  controls,
});

export const selectLessonConditions = (slices: Slices) => ({
  ...selectLessonDuration(slices),
  ...selectLessonFormat(slices),
  minLessonPrice: slices.teacherEdit.state.minLessonPrice,
  minRemoteLessonPrice: slices.teacherEdit.state.minRemoteLessonPrice,
});

export const selectArea = ({ teacherEdit: { state, controls } }: Slices) => ({ area: state.teacher?.area, controls });

export const selectAddresses = (slices: Slices) => {
  const { teacher, validationResult } = slices.teacherEdit.state;
  return {
    ...selectArea(slices),
    teachingPlaces: (teacher?.teachingPlaces ?? []).map((place) => ({
      ...place,
      addressString: getAddressString(place),
      stationsString: getStationsString(place),
      /** Without the texts above: what the editor is given. */
      stored: place,
    })),
    ...getVerdictOn('teachingPlaces', validationResult),
  };
};

export const selectTeachingPlaceEditor = ({ teacherEdit }: Slices) => {
  const { state, controls, teachingPlaceEditControls } = teacherEdit;
  const { editedTeachingPlace: place, ...editor } = state.editTeachingPlace;
  return {
    ...editor,
    editedTeachingPlace: { ...place, addressString: place.addressString || getAddressString(place) },
    controls,
    teachingPlaceEditControls,
  };
};

/* What he teaches */

export const selectSubjects = ({ teacherEdit: { state, controls, subjectEditControls } }: Slices) => ({
  teachingSubjects: state.teacher?.teachingSubjects ?? [],
  lessonDuration: state.teacher?.lessonDuration ?? 0,
  ...getVerdictOn('teachingSubjects', state.validationResult),
  controls,
  subjectEditControls,
});

export const selectSubjectEditor = ({ teacherEdit: { state, subjectEditControls } }: Slices) => ({
  ...state.editSubject,
  subjectEditControls,
});

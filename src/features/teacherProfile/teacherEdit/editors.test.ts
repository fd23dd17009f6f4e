import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { type AreaData, type EditableTeacher, getTeacherEditInfoMW, type SubjectData } from '../../../api';
import { emptyReplyCache } from '../../../api/request';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { AwayConditions, TeacherStatus } from '../../../enums';
import { createEditorPart } from './editorPart';
import { createEducationEditControls } from './education';
import { type TeacherEditState, teacherEditInitialState } from './state';
import { createStatusEditControls, readGraduationDate } from './status';
import { createSubjectEditControls } from './subject';
import { createTeachingPlaceEditControls } from './teachingPlace';

let sandbox: Sandbox;
let teacher: EditableTeacher;

beforeEach(async () => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, BORIS);
  ({ teacher } = await getTeacherEditInfoMW());
});

afterEach(async () => {
  await emptyReplyCache();
  bindSessionService();
});

type PartName = 'editSubject' | 'editEducation' | 'editStatus' | 'editTeachingPlace';

const partOf = <Name extends PartName>(name: Name) => {
  const [getState, setState] = createPlainStore()<TeacherEditState>({ ...teacherEditInitialState, teacher });
  return createEditorPart(getState, setState, name, teacherEditInitialState[name]);
};

const first = <Entry>([entry]: Entry[]) => entry as Entry;

describe('the subject editor', () => {
  const open = async (edited?: EditableTeacher['teachingSubjects'][number]) => {
    const part = partOf('editSubject');
    const controls = createSubjectEditControls(part, () => ({
      teacher,
      minLessonPrice: 500,
      minRemoteLessonPrice: 400,
    }));
    controls.openSubjectEditor(edited);
    await vi.waitFor(() => expect(part.get().initialized || part.get().loadingError).toBe(true));
    return { part, ...controls };
  };
  const untaught = (part: Awaited<ReturnType<typeof open>>['part']) => {
    const taught = teacher.teachingSubjects.map(({ subject }) => subject.id);
    const offered = part.get().allSubjects.flatMap(({ subjects }) => subjects);
    return offered.find(({ id, divisions }) => divisions.length && !taught.includes(id)) as SubjectData;
  };

  it('offers what the catalogue has of the subject, and keeps one that is missing there', async () => {
    const entry = first(teacher.teachingSubjects);
    const bare = { ...entry.subject, divisions: [] };
    const { part } = await open({ ...entry, subject: bare });
    expect(part.get().editedSubject?.subject.divisions).not.toEqual([]);
    const unknown = { ...bare, id: 9999 };
    expect((await open({ ...entry, subject: unknown })).part.get().editedSubject?.subject).toEqual(unknown);
  });

  it('begins a new entry with another subject, but goes on with one that the profile has', async () => {
    const entry = first(teacher.teachingSubjects);
    const { part, setSubject } = await open(entry);
    setSubject(untaught(part));
    expect(part.get().editedSubject).toMatchObject({ divisions: [], price: 0 });
    expect(part.get().editedSubject).not.toHaveProperty('id');
    setSubject(entry.subject);
    expect(part.get().editedSubject).toEqual(entry);
  });

  it('clears only the message of the edited field', async () => {
    const { part, ...controls } = await open();
    controls.setSubject(untaught(part));
    const onValid = vi.fn();
    controls.checkValidity({ onValid });
    controls.setPrice(2000);
    expect(part.get().validity).toMatchObject({ price: '', divisions: expect.stringMatching(/./) });
    expect(onValid).not.toHaveBeenCalled();
  });

  it('does not ask for a division where there is none', async () => {
    const { checkValidity } = await open({
      ...first(teacher.teachingSubjects),
      subject: { id: 9999, name: 'Редкий предмет', divisions: [], additions: [] },
      divisions: [],
    });
    const onValid = vi.fn();
    checkValidity({ onValid });
    expect(onValid).toHaveBeenCalledOnce();
  });

  it('can load its lists again, and forgets those that come after it has closed', async () => {
    sandbox.next('/api/pupilCategories', { status: 500 });
    const { part, retryLoading, closeSubjectEditor } = await open();
    expect(part.get()).toMatchObject({ loadingError: true, initialized: false });
    const loading = retryLoading();
    closeSubjectEditor();
    await loading;
    expect(part.get()).toEqual(teacherEditInitialState.editSubject);
    await retryLoading();
    expect(part.get()).toMatchObject({ loadingError: false, initialized: true });
  });
});

it('another city empties an education but for its id, and a typed one is handed on by name', () => {
  const part = partOf('editEducation');
  const controls = createEducationEditControls(part);
  const education = first(teacher.educations);
  controls.openEducationEditor(education);
  expect(part.get().educationLocality).toEqual(education.institution?.locality);
  controls.setLocality('Рим');
  controls.setInstitution('Академия');
  const onValid = vi.fn();
  controls.checkValidity({ onValid });
  expect(part.get().validity).toMatchObject({ invalid: true, institution: '', speciality: 'Укажите специальность' });
  controls.setSpeciality('Физика');
  controls.setGraduationYear({ year: 2001 });
  controls.checkValidity({ onValid });
  expect(onValid).toHaveBeenCalledWith({
    ...teacherEditInitialState.editEducation.editedEducation,
    id: education.id,
    localityName: 'Рим',
    institutionName: 'Академия',
    speciality: 'Физика',
    graduationYear: 2001,
  });
  expect(part.get().visible).toBe(false);
});

it('another status or city empties what depended on it', () => {
  const part = partOf('editStatus');
  const controls = createStatusEditControls(part);
  const school = { id: 5, name: 'Школа', shortName: '', locality: { id: 1, name: 'Москва' } };
  controls.openStatusEditor({ ...teacher, isStatusDisplay: false, statusInstitution: school });
  controls.setTeacherStatus({ id: TeacherStatus.SCHOOL_TEACHER, name: '' });
  expect(part.get().editedStatus).toMatchObject({ isStatusDisplay: true, statusInstitution: undefined });
  controls.setLocality(school.locality);
  controls.setStatusInstitution(school);
  controls.setLocality({ id: 2, name: 'Тверь' });
  const onValid = vi.fn();
  controls.checkValidity({ onValid });
  expect(part.get().validity.statusInstitution).toBe('Необходимо выбрать учебное заведение');
  expect(onValid).not.toHaveBeenCalled();
});

it.each([
  ['2027-06-01T00:00:00', '2027-06'],
  ['01.06.2027', '2027-06'],
  ['скоро', undefined],
  [null, undefined],
])('a graduation written as %s is in %s', (written, month) => {
  expect(readGraduationDate(written)?.format('YYYY-MM')).toBe(month);
});

it('another address brings its own place on the map, and the times and terms go with what they were for', () => {
  const part = partOf('editTeachingPlace');
  const controls = createTeachingPlaceEditControls(part);
  const place = first(teacher.teachingPlaces);
  controls.openTeachingPlaceEditor(teacher.area as AreaData, place);
  const details = { city: 'Москва', street: 'Лесная улица', house: '5', block: '', building: '', latitude: 55.5 };
  controls.setAddress({ value: 'Лесная улица, 5', details });
  controls.toggleIsLessonsConducted();
  controls.toggleIsDeparting();
  controls.toggleIsDeparting();
  expect(part.get().editedTeachingPlace).toMatchObject({
    id: place.id,
    fullAddress: { street: 'Лесная улица', number: '5', unparsed: null },
    latitude: 55.5,
    longitude: 0,
    addressString: '',
    isDeparting: place.isDeparting,
    awayConditions: AwayConditions.NOT_SET,
    stationsInRange: place.stationsInRange.map(() => ({ walkTime: null, transportTime: null })),
  });
});

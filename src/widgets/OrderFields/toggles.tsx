import { TeacherStatus } from '../../enums';
import { isSubjectIsForeignLang } from '../../orderParams';
import { TEACHER_STATUSES } from '../TeacherStatus';
import { OptionButtons } from './OptionButtons';

// Any number of the options can be chosen. The caller adds or removes the pressed one, and lays the buttons out.

type Named<Id extends number = number> = Readonly<{ id: Id; name: string }>;

const toOptions = <Id extends number>(records: readonly Named<Id>[] | null | undefined) =>
  (records ?? []).map(({ id, name }) => ({ value: id, label: name }));

type SubjectAdditionsIdsSelectProps = {
  subjectAdditions?: readonly Named[] | null;
  subjectAdditionsIds: readonly number[];
  onSetSubjectAdditionIds: (pressed: { subjectAdditionId: number; checked: boolean }) => void;
};

export const SubjectAdditionsIdsSelect = ({
  subjectAdditions,
  subjectAdditionsIds,
  onSetSubjectAdditionIds,
}: SubjectAdditionsIdsSelectProps) => (
  <OptionButtons
    options={toOptions(subjectAdditions)}
    chosen={subjectAdditionsIds}
    onPress={(subjectAdditionId, checked) => onSetSubjectAdditionIds({ subjectAdditionId, checked })}
  />
);

type SubjectDivisionsIdsSelectProps = {
  subjectDivisions?: readonly Named[] | null;
  subjectDivisionsIds: readonly number[];
  onSetSubjectDivisionIds: (pressed: { subjectDivisionId: number; checked: boolean }) => void;
};

export const SubjectDivisionsIdsSelect = ({
  subjectDivisions,
  subjectDivisionsIds,
  onSetSubjectDivisionIds,
}: SubjectDivisionsIdsSelectProps) => (
  <OptionButtons
    options={toOptions(subjectDivisions)}
    chosen={subjectDivisionsIds}
    onPress={(subjectDivisionId, checked) => onSetSubjectDivisionIds({ subjectDivisionId, checked })}
  />
);

const STATUSES = toOptions(TEACHER_STATUSES);
const STATUSES_WITHOUT_LANGUAGE = STATUSES.filter(({ value }) => value !== TeacherStatus.NATIVE_SPEAKER);

type TeacherStatusIdsSelectProps = {
  teacherStatusIds: readonly TeacherStatus[];
  subjectId?: number | null;
  onSetTeacherStatusIds: (pressed: { teacherStatusId: TeacherStatus }) => void;
};

/** The statuses of the teachers who would suit. */
export const TeacherStatusIdsSelect = ({
  teacherStatusIds,
  subjectId,
  onSetTeacherStatusIds,
}: TeacherStatusIdsSelectProps) => (
  <OptionButtons
    options={isSubjectIsForeignLang(subjectId) ? STATUSES : STATUSES_WITHOUT_LANGUAGE}
    chosen={teacherStatusIds}
    onPress={(teacherStatusId) => onSetTeacherStatusIds({ teacherStatusId })}
  />
);

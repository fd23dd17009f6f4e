/*
 * Offers the statuses a teacher can choose for himself in a dropdown, and a separate checkbox for
 * hiding the place of work on the site. Both controls are driven by their props: the parent keeps
 * the value and must pass the new one back after `onSelect`. One array of options feeds the rows,
 * the selected index and the height of the list.
 */
import { TeacherStatus } from '../../enums';
import { TEACHER_STATUS_MAP } from '../../orderParams/constants';
import { Checkbox, Dropdown } from '../../ui';

/**
 * The override comes after the spread, so it replaces whatever name the map has for `NOT_SET`.
 */
export const TeacherStatusName = { ...TEACHER_STATUS_MAP, [TeacherStatus.NOT_SET]: '' };

/**
 * The order here is the order of the rows. `NOT_SET` is left out, so `findIndex` gives -1 for it
 * and no row counts as selected.
 */
export const TEACHER_STATUSES = [
  TeacherStatus.STUDENT,
  TeacherStatus.GRADUATE,
  TeacherStatus.SCHOOL_TEACHER,
  TeacherStatus.COLLEGE_TEACHER,
  TeacherStatus.SELF_EMPLOYED_TEACHER,
  TeacherStatus.NATIVE_SPEAKER,
].map((id) => ({ id, name: TeacherStatusName[id] }));

/** High enough for all rows. */
const listStyle = { height: 48 * TEACHER_STATUSES.length };

type TeacherStatusDropdownSelectProps = {
  selectedTeacherStatus: TeacherStatus;
  onSelect: (status: { id: TeacherStatus; name: string }) => void;
  /**
   * This and the message reach `Dropdown` through the rest spread, as would a further prop added
   * to this type.
   */
  invalid?: boolean;
  invalidMessage?: string;
};

/** The teacher's own status. */
export const TeacherStatusDropdownSelect = ({
  selectedTeacherStatus,
  onSelect,
  ...validity
}: TeacherStatusDropdownSelectProps) => (
  <Dropdown
    {...validity}
    label="Статус"
    placeholder="Статус"
    options={TEACHER_STATUSES}
    getTitle={({ name }) => name}
    selected={TEACHER_STATUSES.findIndex(({ id }) => id === selectedTeacherStatus)}
    onSelect={(_index, status) => onSelect(status)}
    dropdownStyle={listStyle}
  />
);

type IsTeacherStatusNotDisplaySelectProps = { selected: boolean; onSelect: () => void };

export const IsTeacherStatusNotDisplaySelect = ({ selected, onSelect }: IsTeacherStatusNotDisplaySelectProps) => (
  <Checkbox checked={selected} onPress={onSelect}>
    Скрывать место работы на сайте
  </Checkbox>
);

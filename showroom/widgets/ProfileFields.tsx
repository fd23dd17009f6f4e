/*
 * Draws the select fields of a profile, each in one or more states. Those that answer a choice sit
 * inside Kept, whose child function receives the current value and a callback for the next one.
 * The month fields do without it: their onChange does nothing, so each shows just the value it was
 * given.
 */
import { AwayConditions, TeacherStatus } from '../../src/enums';
import {
  AwayConditionsSelect,
  IsTeacherStatusNotDisplaySelect,
  MonthYearSelect,
  RussianLevelSelect,
  TeacherStatusDropdownSelect,
  YearSelect,
} from '../../src/widgets';
import { Kept, nothing, type States } from '../exhibit';

const russianLevels = [
  { value: 1, name: 'Отлично' },
  { value: 2, name: 'Хорошо' },
];

const month = (props: Partial<Parameters<typeof MonthYearSelect>[0]>) => (
  <MonthYearSelect label="Окончание учёбы" yearsFrom={2026} yearsTo={2036} onChange={nothing} {...props} />
);

/**
 * Months of a Date count from zero, so new Date(2027, 2, 14) is 14 March 2027. YearSelect starts
 * from 0, which lies outside its range of 1956 to 2034, so no year is chosen at first. The display
 * switch ignores what onSelect passes and flips the kept flag.
 */
export const states: States = {
  'MonthYearSelect, empty': month({}),
  'MonthYearSelect, chosen': month({ value: new Date(2027, 2, 14) }),
  'MonthYearSelect, invalid': month({ invalidMessage: 'Укажите месяц и год' }),
  YearSelect: (
    <Kept<number> from={0}>
      {(value, change) => (
        <YearSelect
          label="Год окончания"
          yearsFrom={1956}
          yearsTo={2034}
          yearsDescendingOrder
          value={value}
          onChange={({ year }) => change(year)}
        />
      )}
    </Kept>
  ),
  TeacherStatusDropdownSelect: (
    <Kept<TeacherStatus> from={TeacherStatus.NOT_SET}>
      {(status, change) => (
        <TeacherStatusDropdownSelect selectedTeacherStatus={status} onSelect={({ id }) => change(id)} />
      )}
    </Kept>
  ),
  IsTeacherStatusNotDisplaySelect: (
    <Kept from={false}>
      {(hidden, change) => <IsTeacherStatusNotDisplaySelect selected={hidden} onSelect={() => change(!hidden)} />}
    </Kept>
  ),
  RussianLevelSelect: (
    <Kept<(typeof russianLevels)[number] | undefined> from={undefined}>
      {(selected, change) => <RussianLevelSelect russianLevels={russianLevels} selected={selected} onSelect={change} />}
    </Kept>
  ),
  AwayConditionsSelect: (
    <Kept<{ awayConditions: AwayConditions; awayConditionsTime: number | null }>
      from={{ awayConditions: AwayConditions.WITH_CONDITIONS, awayConditionsTime: 40 }}
    >
      {(value, change) => <AwayConditionsSelect value={value} onChange={change} />}
    </Kept>
  ),
};

import { dayjs } from '../../app/dates';
import { Dropdown } from '../../ui';

export type YearsProps = {
  /** The first and the last year offered. */
  yearsFrom: number;
  yearsTo: number;
  yearsDescendingOrder?: boolean;
  disabled?: boolean;
  invalid?: boolean;
  invalidMessage?: string;
};

type YearSelectProps = YearsProps & {
  value?: number | null;
  label?: string;
  onChange: (chosen: { year: number }) => void;
};

const listYears = ({ yearsFrom, yearsTo, yearsDescendingOrder }: YearsProps) => {
  const years = Array.from({ length: Math.max(0, yearsTo - yearsFrom + 1) }, (_, index) => yearsFrom + index);
  return yearsDescendingOrder ? years.reverse() : years;
};

export const YearSelect = ({
  value,
  onChange,
  yearsFrom,
  yearsTo,
  yearsDescendingOrder,
  ...field
}: YearSelectProps) => {
  const years = listYears({ yearsFrom, yearsTo, yearsDescendingOrder });
  return (
    <Dropdown
      {...field}
      options={years}
      selected={value ? years.indexOf(value) : -1}
      startAt={years.indexOf(dayjs().year())}
      onSelect={(_index, year) => onChange({ year })}
      placeholder="год"
    />
  );
};

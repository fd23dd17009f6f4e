import { Dropdown } from '../../ui';

type Level = Readonly<{ value: number; name: string }>;

type RussianLevelSelectProps = {
  russianLevels: readonly Level[];
  selected?: Pick<Level, 'value'> | null;
  onSelect: (level: Level) => void;
  invalid?: boolean;
  invalidMessage?: string;
};

/** How well a native speaker of another language speaks Russian. */
export const RussianLevelSelect = ({ russianLevels, selected, onSelect, ...validity }: RussianLevelSelectProps) => (
  <Dropdown
    {...validity}
    label="Уровень владения русским языком"
    options={russianLevels}
    getTitle={({ name }) => name}
    selected={russianLevels.findIndex(({ value }) => value === selected?.value)}
    onSelect={(_index, level) => onSelect(level)}
  />
);

export { AwayConditionsSelect } from './AwayConditionsSelect';
export { MonthYearSelect } from './MonthYearSelect';
export { RussianLevelSelect } from './RussianLevelSelect';
export { YearSelect } from './YearSelect';

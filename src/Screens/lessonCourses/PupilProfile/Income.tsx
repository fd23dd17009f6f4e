/*
 * Hands two figures from the store, this month's income and the total, to the summary widget.
 */
import { useSelector } from '../../../app/store';
import { useClock } from '../../../app/useClock';
import { getDeclinedMonthName } from '../../../app/utils';
import { selectIncome } from '../../../features/lessonCourses/pupilProfile';
import { IncomeSummary } from '../../../widgets/IncomeSummary';

/** What the teacher has earned with the pupil. */
export const Income = () => {
  const { incomeThisMonth, totalIncome } = useSelector(selectIncome);
  // Counts from 0 for January, as dayjs does; the title needs the month's name in the
  // prepositional case.
  const month = useClock((now) => now.month());
  return (
    <IncomeSummary
      title1={`заработано в ${getDeclinedMonthName(month, 'prepositional')}`}
      value1={incomeThisMonth}
      title2="заработано за все время"
      value2={totalIncome}
    />
  );
};

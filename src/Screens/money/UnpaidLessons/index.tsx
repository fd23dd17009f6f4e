import { useEffect } from 'react';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectUnpaidLessons } from '../../../features/money/lessonsPayment';
import { UnpaidLessonsChoice } from '../../../widgets/UnpaidLessons';

/** Which lessons a payment link is for. Left without the button, it changes nothing. */
const UnpaidLessons = () => {
  const { goBack } = useNavigation();
  const { lessons, loadLessonsRequest, loadLessonsError, empty, draft, controls } = useSelector(selectUnpaidLessons);
  useEffect(() => {
    controls.getLessons();
    controls.initializeUnpaidLessonsList();
    return controls.discardSelectedLessons;
  }, [controls]);

  const apply = () => {
    controls.applySelectedLessons();
    goBack();
  };
  return (
    <UnpaidLessonsChoice
      lessons={lessons}
      loading={loadLessonsRequest}
      error={loadLessonsError}
      empty={empty}
      selectedIds={draft.lessons.map(({ id }) => id)}
      amount={draft.amount}
      countString={draft.countString}
      onToggle={controls.toggleDraftLesson}
      onApply={apply}
      onRetry={controls.getLessons}
    />
  );
};

export default UnpaidLessons;

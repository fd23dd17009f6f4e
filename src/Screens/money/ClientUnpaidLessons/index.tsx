import { useEffect } from 'react';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectClientUnpaidLessons } from '../../../features/money/clientLessonsPayment';
import { UnpaidLessonsChoice } from '../../../widgets/UnpaidLessons';

declare module '../../../app/navigation' {
  interface RouteParams {
    ClientUnpaidLessons: { lessonCourseId: string };
  }
}

/** The client chooses which lessons of a course to pay for. */
const ClientUnpaidLessons = () => {
  const { goBack } = useNavigation();
  const lessonCourseId = Number(useParams<Screens.ClientUnpaidLessons>().lessonCourseId);
  const { draft, controls, ...choice } = useSelector(selectClientUnpaidLessons);
  useEffect(() => {
    controls.getUnpaidLessons(lessonCourseId);
  }, [controls, lessonCourseId]);
  useEffect(() => {
    controls.initializeDraftOfSelectedUnpaidLessonsMap();
    return controls.resetDraftOfSelectedUnpaidLessonsMap;
  }, [controls]);

  const apply = () => {
    controls.applyDraftOfSelectedUnpaidLessonsMap();
    goBack();
  };

  return (
    <UnpaidLessonsChoice
      {...choice}
      selectedIds={draft.lessons.map(({ id }) => id)}
      amount={draft.amount}
      countString={draft.countString}
      onRetry={() => controls.retryGetUnpaidLessons(lessonCourseId)}
      onToggle={controls.toggleLessonInDraftOfSelectedUnpaidLessonsMap}
      onApply={apply}
    />
  );
};

export default ClientUnpaidLessons;

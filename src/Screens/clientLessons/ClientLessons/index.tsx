import { useCallback, useEffect } from 'react';
import type { ClientLesson } from '../../../api';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { useMediaQuery } from '../../../ui';
import { LessonList } from '../../../widgets/LessonList';
import { ClientLessonListItem, itemHeights } from './ClientLessonListItem';

/** The client's lessons around today, with what is to be paid and to be done at home. */
const ClientLessons = () => {
  const { navigate } = useNavigation();
  const { select } = useMediaQuery(mediaQueries);
  const { state, controls } = useSelector(({ clientLessons }) => clientLessons);
  useEffect(() => controls.initialize(), [controls]);

  const pay = useCallback((lesson: ClientLesson) => navigate(Screens.ClientLessonsPayment, { lesson }), [navigate]);

  return (
    <LessonList
      lessons={state.lessons}
      itemHeight={select(itemHeights)}
      renderLesson={({ item }) => <ClientLessonListItem lesson={item} onPressPaymentButton={pay} />}
      closestLessonIndex={state.closestLessonIndex}
      onStartReached={controls.loadPrevLessons}
      onEndReached={controls.loadNextLessons}
      topEndReached={state.topEndReached}
      bottomEndReached={state.bottomEndReached}
      loadingClosest={state.loadingClosest}
      errorLoadingClosest={state.errorLoadingClosestLessons}
      onRetryLoadClosest={() => controls.retryLoadClosestLessons()}
      loadingPrev={state.loadingPrev}
      errorLoadingPrev={state.errorLoadingPrevLessons}
      onRetryLoadPrev={controls.retryLoadPrevLessons}
      loadingNext={state.loadingNext}
      errorLoadingNext={state.errorLoadingNextLessons}
      onRetryLoadNext={controls.retryLoadNextLessons}
      empty={state.empty}
      contentContainerStyle={{ padding: 15, paddingBottom: 0 }}
    />
  );
};

export default ClientLessons;

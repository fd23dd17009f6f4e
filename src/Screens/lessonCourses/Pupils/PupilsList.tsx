/*
 * Lists the pupils of one kind, active or not, under a search field. The term lives in the store,
 * which also supplies the courses that are shown; this component passes on typing, retries and
 * presses.
 */
import { mdiMagnify } from '@mdi/js';
import { useEffect } from 'react';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectPupilList } from '../../../features/lessonCourses/teacherLessonCourses';
import { AnimatedView, Input } from '../../../ui';
import { PagedList } from '../../../widgets/PagedList';
import { Pupil } from './Pupil';

const appear = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 500,
  animationDelay: 100,
  marginBottom: 15,
} as const;

/** The teacher's pupils, with a search over their names. */
export const PupilsList = ({ isActive }: { isActive: boolean }) => {
  const { navigate } = useNavigation();
  const { lessonCourses, loading, error, isEmpty, hasFoundNothing, searchTerm, controls } =
    useSelector(selectPupilList);
  // Tells the store which kind is wanted, on opening and whenever that changes.
  useEffect(() => controls.initializeList({ isActive }), [isActive, controls]);

  const openPupil = (id: number) => navigate(Screens.Pupil, { id });
  // The list hands over just the course, so its place is looked up by id: courses 7 and 9 give 7 →
  // 0 and 9 → 1. Building the map once per render avoids a search for each card.
  const places = new Map(lessonCourses.map(({ id }, index) => [id, index]));

  return (
    <PagedList
      items={lessonCourses}
      renderItem={(course) => (
        <Pupil pupilIndex={places.get(course.id) ?? 0} lessonCourse={course} onPress={openPupil} />
      )}
      keyboardShouldPersistTaps="always"
      loading={loading}
      error={error}
      errorMessage="Ошибка при загрузке учеников"
      empty={isEmpty || hasFoundNothing}
      emptyText={isEmpty ? 'Нет учеников' : 'Ничего не найдено'}
      onRetry={controls.reloadLessonCourses}
      ListHeaderComponent={
        <AnimatedView style={appear}>
          <Input
            aria-label="Поиск по имени ученика"
            placeholder="ученик"
            leftIcon={mdiMagnify}
            value={searchTerm}
            onChangeText={controls.setSearchTerm}
            disabled={loading}
          />
        </AnimatedView>
      }
    />
  );
};

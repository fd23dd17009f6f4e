import type { Ref } from 'react';
import { View } from 'react-native';
import { useSelector } from '../../../app/store';
import { getPupilName, useTeacherLessonCourses } from '../../../features/lessonCourses/teacherLessonCourses';
import { selectEditLesson } from '../../../features/schedule/editLesson';
import { Select } from '../../../ui';
import { LoadFailure } from '../../../widgets/LoadFailure';
import { Block } from './Block';
import { LessonCourseItem } from './LessonCourseItem';

/** Who is taught. The list is its own: the screen of all pupils keeps what it shows. */
export const SelectLessonCourse = ({ ref }: { ref: Ref<View> }) => {
  const { lessonCourse, lessonCourseEditable, saveLessonRequest, validity, controls } = useSelector(selectEditLesson);
  const { state, controls: pupils } = useTeacherLessonCourses();
  return (
    <Block ref={ref} title="Ученик">
      <View>
        <Select
          placeholder="выберите ученика"
          disabled={!lessonCourseEditable || saveLessonRequest}
          invalidMessage={validity.lessonCourse}
          data={state.lessonCourses}
          loading={state.loading}
          failure={
            state.error ? (
              <LoadFailure message="Не удалось загрузить учеников" onRetry={pupils.reloadLessonCourses} />
            ) : null
          }
          onListOpen={() => pupils.initializeList({ isActive: true })}
          keyExtractor={({ id }) => String(id)}
          getTitle={getPupilName}
          renderItem={({ item }) => <LessonCourseItem lessonCourse={item} />}
          renderSelected={(item) => <LessonCourseItem lessonCourse={item} />}
          selected={lessonCourse}
          onSelect={controls.setLessonCourse}
        />
      </View>
    </Block>
  );
};

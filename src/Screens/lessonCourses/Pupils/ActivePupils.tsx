import { mdiPlus } from '@mdi/js';
import { Screens, useNavigation } from '../../../app/navigation';
import { FilterButton } from '../../../widgets/FilterButton';
import { PupilsList } from './PupilsList';

/** Whom the teacher teaches now, and the way to add somebody. */
const ActivePupils = () => {
  const { navigate } = useNavigation();
  return (
    <>
      <PupilsList isActive />
      <FilterButton text="Добавить ученика" icon={mdiPlus} onPress={() => navigate(Screens.CreateLessonCourse)} />
    </>
  );
};

export default ActivePupils;

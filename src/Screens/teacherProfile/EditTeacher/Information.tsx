import { mdiPencilOutline } from '@mdi/js';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectTeacherInformation } from '../../../features/teacherProfile/teacherEdit';
import { LightButtonWithIcon } from '../../../ui';
import { InformationHTML } from '../../../widgets/TeacherInfo';

/** What the teacher writes about himself. */
export const Information = () => {
  const { navigate } = useNavigation();
  const { information } = useSelector(selectTeacherInformation);
  return (
    <>
      {!!information && <InformationHTML information={information} />}
      <LightButtonWithIcon
        icon={mdiPencilOutline}
        text="Редактировать"
        onPress={() => navigate(Screens.EditInformation)}
      />
    </>
  );
};

import { View } from 'react-native';
import type { AreaData } from '../../../api';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { selectArea } from '../../../features/teacherProfile/teacherEdit';
import { showAlert } from '../../../services';
import { useMediaQuery } from '../../../ui';
import { AreaSelect } from '../../../widgets';

/** The region in which the teacher's addresses are. */
export const Area = () => {
  const { desktop } = useMediaQuery(mediaQueries);
  const { area, controls } = useSelector(selectArea);
  const confirm = (chosen: AreaData) =>
    showAlert?.({
      title: 'Внимание',
      message: 'При смене региона все текущие адреса будут сброшены',
      actions: [
        { title: 'Отмена', type: 'cancel' },
        { title: 'Продолжить', onPress: () => controls.saveArea(chosen) },
      ],
    });
  return (
    <View style={desktop && { width: '60%' }}>
      <AreaSelect label="" selected={area} onSelect={confirm} />
    </View>
  );
};

import { View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { Sex } from '../../../../enums';
import { Step } from '../../../../features/clientOrders/createOrder';
import { COUNT_FAILURE, CountedOption, getCount } from './CountedOption';
import { StepScreen } from './StepScreen';
import { useMoveOn } from './useMoveOn';

const HEADING = 'Важен ли пол репетитора?';

export const TeacherSexStep = () => {
  const { teacherSex, counts, loading, error, setTeacherSex, retry } = useSelector(({ createOrder }) => ({
    teacherSex: createOrder.state.orderParams.teacherSex,
    counts: createOrder.state.numberOfTeachersForSex,
    loading: createOrder.state.loadingNumberOfTeachersForSex,
    error: createOrder.state.errorLoadingNumberOfTeachersForSex,
    setTeacherSex: createOrder.teacherSexControls.setTeacherSex,
    retry: createOrder.numberOfTeachersControls.retryLoadNumberOfTeachersForSex,
  }));
  const pick = useMoveOn(setTeacherSex);
  const men = getCount(counts, 'MaleSex');
  const women = getCount(counts, 'FemaleSex');
  const options = [
    { sex: Sex.NOT_SET, label: 'Не важен', count: men + women },
    { sex: Sex.MALE, label: 'Мужской', count: men },
    { sex: Sex.FEMALE, label: 'Женский', count: women },
  ];
  return (
    <StepScreen
      step={Step.TeacherSex}
      heading={HEADING}
      loading={loading}
      failure={!!error && { message: COUNT_FAILURE, onRetry: retry }}
    >
      <View role="radiogroup" aria-label={HEADING}>
        {options.map(({ sex, label, count }) => (
          <CountedOption
            key={label}
            type="radio"
            label={label}
            count={count}
            checked={sex === teacherSex}
            onPress={() => pick(sex)}
          />
        ))}
      </View>
    </StepScreen>
  );
};

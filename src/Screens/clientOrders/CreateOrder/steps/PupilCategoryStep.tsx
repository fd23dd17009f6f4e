import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { PupilCategoryId } from '../../../../enums';
import { Step } from '../../../../features/clientOrders/createOrder';
import { Text } from '../../../../ui';
import { RadioColumns, type RadioOption, Radios } from './Radios';
import { StepScreen } from './StepScreen';
import { useMoveOn } from './useMoveOn';

type Options = readonly RadioOption<PupilCategoryId>[];

const PRESCHOOL: Options = [
  { value: PupilCategoryId.CHILDREN_1_3, label: '1-3 года' },
  { value: PupilCategoryId.CHILDREN_4_5, label: '4-5 лет' },
  { value: PupilCategoryId.CHILDREN_6_7, label: '6-7 лет' },
];

const GRADES: readonly Options[] = [
  [
    { value: PupilCategoryId.SCHOOL_STUDENT_1, label: '1 класс' },
    { value: PupilCategoryId.SCHOOL_STUDENT_2, label: '2 класс' },
    { value: PupilCategoryId.SCHOOL_STUDENT_3, label: '3 класс' },
    { value: PupilCategoryId.SCHOOL_STUDENT_4, label: '4 класс' },
    { value: PupilCategoryId.SCHOOL_STUDENT_5, label: '5 класс' },
    { value: PupilCategoryId.SCHOOL_STUDENT_6, label: '6 класс' },
  ],
  [
    { value: PupilCategoryId.SCHOOL_STUDENT_7, label: '7 класс' },
    { value: PupilCategoryId.SCHOOL_STUDENT_8, label: '8 класс' },
    { value: PupilCategoryId.SCHOOL_STUDENT_9, label: '9 класс' },
    { value: PupilCategoryId.SCHOOL_STUDENT_10, label: '10 класс' },
    { value: PupilCategoryId.SCHOOL_STUDENT_11, label: '11 класс' },
  ],
];

const GROWN: Options = [
  { value: PupilCategoryId.STUDENTS, label: 'студент' },
  { value: PupilCategoryId.ADULTS, label: 'взрослый' },
];

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <Text role="heading" headingLevel={3} fontSize={18} fontStyle="medium" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const HEADING = 'Кто будет заниматься?';

/** Decides what is asked next, and which teachers suit. */
export const PupilCategoryStep = () => {
  const { value, setValue } = useSelector(({ createOrder }) => ({
    value: createOrder.state.orderParams.pupilCategoryId,
    setValue: createOrder.pupilCategoryControls.setPupilCategoryId,
  }));
  const radios = { value, onPick: useMoveOn(setValue), leadsOn: true };
  return (
    <StepScreen step={Step.PupilCategory} heading={HEADING}>
      <View role="radiogroup" aria-label={HEADING} style={styles.groups}>
        <Group title="Дошкольники">
          <Radios options={PRESCHOOL} {...radios} />
        </Group>
        <Group title="Школьники">
          <RadioColumns columns={GRADES} alwaysBeside {...radios} />
        </Group>
        <Group title="Студенты и взрослые">
          <Radios options={GROWN} {...radios} />
        </Group>
      </View>
    </StepScreen>
  );
};

const styles = StyleSheet.create({ groups: { gap: 25 }, title: { marginBottom: 10 } });

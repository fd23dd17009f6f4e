import { View } from 'react-native';
import { type Slices, useSelector } from '../../../../app/store';
import type { Step } from '../../../../features/clientOrders/createOrder';
import { RadioColumns, type RadioOption, Radios } from './Radios';
import { StepScreen } from './StepScreen';
import { useMoveOn } from './useMoveOn';

type SingleChoice<Value> = {
  step: Step;
  heading: string;
  select: (createOrder: Slices['createOrder']) => { value: Value; setValue: (value: Value) => void };
} & ({ options: readonly RadioOption<Value>[] } | { columns: readonly (readonly RadioOption<Value>[])[] });

/** The screen of a step that takes one of a few answers and moves on. */
export const singleChoiceStep =
  <Value,>({ step, heading, select, ...choice }: SingleChoice<Value>) =>
  () => {
    const { value, setValue } = useSelector(({ createOrder }) => select(createOrder));
    const radios = { value, onPick: useMoveOn(setValue), leadsOn: true };
    return (
      <StepScreen step={step} heading={heading}>
        <View role="radiogroup" aria-label={heading}>
          {'columns' in choice ? (
            <RadioColumns columns={choice.columns} {...radios} />
          ) : (
            <Radios options={choice.options} {...radios} />
          )}
        </View>
      </StepScreen>
    );
  };

import { type ReactNode, useCallback } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AppEvents, emit } from '../../../../app/events';
import { useFocusEffect } from '../../../../app/navigation';
import type { Step } from '../../../../features/clientOrders/createOrder';
import { CreateOrderEvent } from '../../../../services';
import { Spinner } from '../../../../ui';
import { LoadFailure } from '../../../../widgets/LoadFailure';
import { StepHeading, StepSubheading } from './StepTexts';

type StepScreenProps = {
  step: Step;
  /** The question. */
  heading: string;
  subheading?: string;
  /** What the step can't be asked without is still on its way. */
  loading?: boolean;
  /** It could not be loaded. What can be answered all the same stays there. */
  failure?: { message: string; onRetry: () => void } | false;
  style?: StyleProp<ViewStyle>;
  /** The answers. */
  children: ReactNode;
};

/**
 * What all steps of the wizard have in common. A step that moves on by itself calls its setter and then
 * `stepsControls.setNextStep()`; what is missing is said by the bar below.
 */
export const StepScreen = ({
  step,
  heading,
  subheading,
  loading = false,
  failure,
  style,
  children,
}: StepScreenProps) => {
  useFocusEffect(useCallback(() => emit(AppEvents.LOG_ANALYTIC_EVENT, CreateOrderEvent[`CO_${step}`]), [step]));

  if (loading) return <Spinner style={{ flex: 1 }} />;
  return (
    <View style={style}>
      <StepHeading>{heading}</StepHeading>
      {subheading && <StepSubheading>{subheading}</StepSubheading>}
      {children}
      {failure && <LoadFailure message={failure.message} onRetry={failure.onRetry} />}
    </View>
  );
};

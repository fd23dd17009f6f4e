import { DeadlineForExam, StudentCourse, YesNo } from '../../../enums';
import { withPropertyValues } from '../../../orderParams';
import type { AdditionalPropertyValues, OrderParams } from '../../../orderParams/constants';
import type { CreateOrderState, StepsValidity } from './state';
import type { Step } from './steps';

export type Answer = {
  /** The step that is answered: what was missing there is forgotten. */
  step: Step;
  /** The one field of it, where a step has two. */
  field?: string;
  orderParams?: Partial<OrderParams>;
  /** Values of the additional properties. */
  properties?: Partial<AdditionalPropertyValues>;
};

/** What has to be asked again of another pupil, and for another subject. */
export const UNANSWERED_ABOUT_PUPIL: Partial<AdditionalPropertyValues> = {
  educationalInstitution: null,
  studentCourse: StudentCourse.NOT_SET,
  deadlineForExam: DeadlineForExam.NOT_SET,
  clientIsTutee: YesNo.NOT_SET,
};

const withoutMessage = (validity: StepsValidity, step: Step, field?: string): StepsValidity => {
  const messages = validity[step];
  const rest = field && typeof messages === 'object' ? { ...messages, [field]: undefined } : undefined;
  return { ...validity, [step]: rest };
};

/** The values given replace those of before, all others stay. */
export const withValues = (
  state: CreateOrderState,
  orderParams: Partial<OrderParams>,
  properties: Partial<AdditionalPropertyValues> = {},
): CreateOrderState => ({
  ...state,
  orderParams: { ...state.orderParams, ...orderParams },
  orderParamsAdditionalPropertiesObject: withPropertyValues(state.orderParamsAdditionalPropertiesObject, properties),
});

/** The state with something answered. */
export const withAnswer = (
  state: CreateOrderState,
  { step, field, orderParams = {}, properties }: Answer,
): CreateOrderState => ({
  ...withValues(state, orderParams, properties),
  changed: true,
  stepsValidity: withoutMessage(state.stepsValidity, step, field),
});

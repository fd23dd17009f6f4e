import { getSubjectAdditionsMiddleware, getSubjectDivisionsMW, type NamedItem } from '../../../../api';
import { DeadlineForExam } from '../../../../enums';
import type { OrderParams } from '../../../../orderParams/constants';
import { CacheExpirationTime } from '../../../../services';
import { withAnswer } from '../answers';
import { getOnlyDivision } from '../searchSubject';
import type { CreateOrderState, GetCreateOrderState, SetCreateOrderState } from '../state';
import { Step } from '../steps';
import { createLoad } from './load';

type SubjectAndPupil = Pick<OrderParams, 'subjectId' | 'pupilCategoryId'>;

const settings = { abortUnfinished: true, cacheParams: { expiresIn: CacheExpirationTime.Session } };

const toggle = (ids: readonly number[], id: number, isChosen: boolean) =>
  isChosen ? ids.filter((other) => other !== id) : [...ids, id];

/** Nothing is asked about a subject without divisions, and a sole one is chosen. */
const withDivisions = (state: CreateOrderState, divisions: readonly NamedItem[]): CreateOrderState => {
  const only = getOnlyDivision(divisions);
  return {
    ...state,
    divisions,
    orderParams: only.length ? { ...state.orderParams, subjectDivisionIds: only } : state.orderParams,
    stepsFilterFlags: { ...state.stepsFilterFlags, withSubjectDivision: divisions.length > 1 },
  };
};

/** Of a new subject it isn't known yet whether it has divisions. Whoever has passed that question isn't sent back to it. */
const withoutDivisions = (state: CreateOrderState): CreateOrderState => {
  const { steps, stepIndex, stepsFilterFlags } = state;
  const isAhead = stepIndex <= steps.indexOf(Step.ContactName);
  const withSubjectDivision = isAhead || stepsFilterFlags.withSubjectDivision;
  return { ...state, divisions: [], stepsFilterFlags: { ...stepsFilterFlags, withSubjectDivision } };
};

/** What exactly is to be learnt, and what for. Both lists depend on the subject and the pupil. */
export const createSubjectDetailsControls = (getState: GetCreateOrderState, setState: SetCreateOrderState) => {
  const divisionLoad = createLoad<NamedItem[]>(getState, setState, {
    toFlags: (loadingDivisions, errorLoadingDivisions) => ({ loadingDivisions, errorLoadingDivisions }),
    withReply: withDivisions,
  });
  const additionLoad = createLoad<NamedItem[]>(getState, setState, {
    toFlags: (loadingAdditions, errorLoadingAdditions) => ({ loadingAdditions, errorLoadingAdditions }),
    withReply: (state, additions) => ({ ...state, additions }),
  });

  return {
    subjectDivisionsControls: {
      loadSubjectDivisions: async ({ subjectId, pupilCategoryId: categoryId }: SubjectAndPupil) => {
        if (!subjectId) return;
        setState(withoutDivisions);
        await divisionLoad(() => getSubjectDivisionsMW({ subjectId, categoryId }, settings));
      },
      setSubjectDivisionId: (id: number, isChosen: boolean) =>
        setState((state) =>
          withAnswer(state, {
            step: Step.SubjectDivisions,
            orderParams: { subjectDivisionIds: toggle(state.orderParams.subjectDivisionIds, id, isChosen) },
          }),
        ),
    },

    subjectAdditionsControls: {
      loadSubjectAdditions: async ({ subjectId, pupilCategoryId: categoryId }: SubjectAndPupil) => {
        if (!subjectId) return;
        setState({ additions: [] });
        await additionLoad(() => getSubjectAdditionsMiddleware({ subjectId, categoryId }, settings));
      },
      /** Which exam is ahead follows from the purposes. */
      setSubjectAdditionId: (id: number, isChosen: boolean) =>
        setState((state) =>
          withAnswer(state, {
            step: Step.SubjectAdditions,
            orderParams: { subjectAdditionIds: toggle(state.orderParams.subjectAdditionIds, id, isChosen) },
            properties: { deadlineForExam: DeadlineForExam.NOT_SET },
          }),
        ),
      setSubjectAdditionFreeText: (subjectAdditionFreeText: string) =>
        setState((state) =>
          withAnswer(state, { step: Step.SubjectAdditions, properties: { subjectAdditionFreeText } }),
        ),
    },
  };
};

import { getSubjectAdditionsMiddleware, getSubjectDivisionsMW, type NamedItem } from '../../../../api';
import { DeadlineForExam } from '../../../../enums';
import { CacheExpirationTime } from '../../../../services';
import { withAnswer, withValues } from '../answers';
import { isAbout } from '../inSight';
import type { GetCreateOrderState, SetCreateOrderState, SubjectAndPupil } from '../state';
import { Step } from '../steps';
import { createLoad } from './load';

const settings = { abortUnfinished: true, cacheParams: { expiresIn: CacheExpirationTime.Session } };

const toQuery = ({ subjectId, pupilCategoryId }: SubjectAndPupil) => ({ subjectId, categoryId: pupilCategoryId });

const toggle = (ids: readonly number[], id: number, isChosen: boolean) =>
  isChosen ? ids.filter((other) => other !== id) : [...ids, id];

/** What exactly is to be learnt, and what for. Both lists depend on the subject and the pupil. */
export const createSubjectDetailsControls = (getState: GetCreateOrderState, setState: SetCreateOrderState) => {
  const divisionLoad = createLoad<NamedItem[]>(getState, setState, {
    toFlags: (loadingDivisions, errorLoadingDivisions) => ({ loadingDivisions, errorLoadingDivisions }),
    withReply: (state, divisions) => ({ ...state, divisions }),
  });
  const additionLoad = createLoad<NamedItem[]>(getState, setState, {
    toFlags: (loadingAdditions, errorLoadingAdditions) => ({ loadingAdditions, errorLoadingAdditions }),
    withReply: (state, additions) => ({ ...state, additions }),
  });

  /** What is there for the same subject and pupil stays: nothing that was chosen of it gets lost by a failure. */
  const begin = ({ subjectId, pupilCategoryId }: SubjectAndPupil) =>
    setState((state) => {
      const detailsOf = { subjectId, pupilCategoryId };
      if (isAbout(detailsOf, state.detailsOf)) return state;
      // A sole division was chosen by nobody.
      const subjectDivisionIds =
        state.divisions.length === 1 ? (state.searchSubject?.divisionIds ?? []) : state.orderParams.subjectDivisionIds;
      return {
        ...withValues(state, { subjectDivisionIds }),
        detailsOf,
        divisions: [],
        loadingDivisions: true,
        additions: [],
        loadingAdditions: true,
      };
    });

  return {
    subjectDivisionsControls: {
      loadSubjectDivisions: async (order: SubjectAndPupil) => {
        if (!order.subjectId) return;
        begin(order);
        const { loadingDivisions, errorLoadingDivisions } = getState();
        if (!loadingDivisions && !errorLoadingDivisions) return;
        await divisionLoad(() => getSubjectDivisionsMW(toQuery(order), settings));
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
      loadSubjectAdditions: async (order: SubjectAndPupil) => {
        if (!order.subjectId) return;
        begin(order);
        const { loadingAdditions, errorLoadingAdditions } = getState();
        if (!loadingAdditions && !errorLoadingAdditions) return;
        await additionLoad(() => getSubjectAdditionsMiddleware(toQuery(order), settings));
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

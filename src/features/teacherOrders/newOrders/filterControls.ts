import type { LessonPlace } from '../../../enums';
import { newOrdersForTeacherActions as actions, type Dispatch } from './actions';
import type { FilterDistrict, FilterSubject, UiFilterObject } from './filter/filter';
import type { NewOrdersState } from './state';

/** Edits are kept apart from the feed until they are applied. */
export const createFilterControls = (
  getState: () => NewOrdersState,
  dispatch: Dispatch,
  getOrdersByFilter: () => void,
) => {
  const edit = (changes: Partial<UiFilterObject>) => dispatch(actions.setOrdersFilter(changes));

  const apply = (changes: Partial<UiFilterObject>) => {
    if (getState().filterInitializing) return;
    dispatch(actions.applyFilter(changes));
    getOrdersByFilter();
  };

  /** A new one comes last, a known one keeps its place. */
  const putSubject = (subject: FilterSubject) =>
    edit({ subjects: new Map(getState().filter.subjects).set(subject.id, subject) });

  const putDistrict = (district: FilterDistrict) =>
    edit({ districts: new Map(getState().filter.districts).set(district.id, district) });

  return {
    addSubject: putSubject,
    editSubject: putSubject,
    removeSubject: ({ id }: FilterSubject) => {
      const subjects = new Map(getState().filter.subjects);
      subjects.delete(id);
      edit({ subjects });
    },

    addDistrict: putDistrict,
    editDistrict: putDistrict,
    removeDistrict: ({ id }: FilterDistrict) => {
      const districts = new Map(getState().filter.districts);
      districts.delete(id);
      edit({ districts });
    },

    toggleHideUnsuitable: () => edit({ hideUnsuitable: !getState().filter.hideUnsuitable }),
    toggleSubscribeForMatches: () => edit({ subscribeForMatches: !getState().filter.subscribeForMatches }),
    setLessonPrice: ({ minPrice, maxPrice }: Pick<UiFilterObject, 'minPrice' | 'maxPrice'>) =>
      edit({ minPrice, maxPrice }),
    setLessonPlace: (lessonPlace: LessonPlace) => edit({ lessonPlace }),

    applyFilter: () => apply({}),
    discardFilterChanges: () => dispatch(actions.discardFilterChanges()),
    /** Takes effect at once, and only this: other edits are dropped. */
    toggleFilter: () => {
      dispatch(actions.discardFilterChanges());
      apply({ filterEnabled: !getState().filter.filterEnabled });
    },
  };
};

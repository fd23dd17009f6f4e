import {
  getTeacherFullMW,
  searchTeachersIdsMW,
  searchTeachersMW,
  type TeacherFull,
  type TeacherShort,
} from '../../../../api';
import { AppEvents, emit } from '../../../../app/events';
import { onlyNewest } from '../../../../app/latest';
import { createPagedList } from '../../../../app/pagedList';
import { deepEqual } from '../../../../app/store';
import type { GetCreateOrderState, SetCreateOrderState } from '../state';
import { toTeacherFilter } from '../teacherFilter';
import { createLoad, createRuns, toError } from './load';

const PAGE_SIZE = 16;

type WantedTeacher = {
  id: number;
  /** With it the record also tells the teacher's relation to that order. */
  orderId?: number;
};

/** The teachers who suit the answers so far, and those whom the client has chosen of them. */
export const createCatalogControls = (getState: GetCreateOrderState, setState: SetCreateOrderState) => {
  const searches = createRuns(getState);
  const cards = createPagedList<TeacherShort>({
    read: () => {
      const state = getState();
      return {
        items: state.catalogTeachers,
        ids: state.teachersIds,
        position: state.teachersIdsPageIndex * PAGE_SIZE,
        loading: state.loadingTeachersIdsPage,
        error: state.errorLoadingTeachersIdsPage,
        empty: state.catalogTeachersIsEmpty,
      };
    },
    write: ({ items, position, loading, error, empty }) =>
      setState({
        catalogTeachers: items,
        teachersIdsPageIndex: position / PAGE_SIZE,
        loadingTeachersIdsPage: loading,
        errorLoadingTeachersIdsPage: error ? toError(error) : null,
        catalogTeachersIsEmpty: empty,
      }),
    loadPage: ({ ids }) => searchTeachersMW({ teachersIds: ids }),
    pageSize: PAGE_SIZE,
  });

  /** Begins the catalogue anew. Answers that change meanwhile are searched for before anything is shown. */
  const searchTeachers = async () => {
    const isCurrent = searches.start();
    cards.cancel();
    setState({
      loadingTeachersIds: true,
      errorLoadingTeachersIds: null,
      teachersIdsLoaded: false,
      teachersIds: [],
      teachersIdsPageIndex: 0,
      catalogTeachers: [],
      catalogTeachersIsEmpty: false,
      loadingTeachersIdsPage: false,
      errorLoadingTeachersIdsPage: null,
    });
    const getFilter = () => toTeacherFilter(getState().orderParams);
    try {
      let filterParams = getFilter();
      let teachersIds = await searchTeachersIdsMW({ filterParams });
      while (isCurrent() && !deepEqual(filterParams, getFilter())) {
        filterParams = getFilter();
        teachersIds = await searchTeachersIdsMW({ filterParams });
      }
      if (!isCurrent()) return;
      setState({
        loadingTeachersIds: false,
        teachersIdsLoaded: true,
        teachersIds,
        catalogTeachersIsEmpty: !teachersIds.length,
      });
    } catch (error) {
      if (isCurrent()) setState({ loadingTeachersIds: false, errorLoadingTeachersIds: toError(error) });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  const teacherLoad = createLoad<TeacherFull>(getState, setState, {
    toFlags: (loadingTeacher, errorLoadingTeacher) => ({ loadingTeacher, errorLoadingTeacher, teacher: null }),
    withReply: (state, teacher) => ({ ...state, teacher }),
  });
  const loadTeacher = (wanted: WantedTeacher) => teacherLoad(() => getTeacherFullMW(wanted));
  const resetTeacher = () => {
    teacherLoad.cancel();
    setState({ teacher: null, loadingTeacher: true, errorLoadingTeacher: null });
  };
  const byNewest = onlyNewest();

  const setPreferred = (change: (teacherIds: readonly number[]) => readonly number[]) =>
    setState((state) => ({
      ...state,
      changed: true,
      orderParams: { ...state.orderParams, teacherIds: change(state.orderParams.teacherIds) },
    }));

  return {
    /** A failure waits for the retry. */
    loadTeachersIds: async () => {
      const { loadingTeachersIds, errorLoadingTeachersIds } = getState();
      if (!loadingTeachersIds && !errorLoadingTeachersIds) await searchTeachers();
    },
    retryLoadTeachersIds: searchTeachers,

    /** The cards of the next teachers. */
    loadTeachersIdsPage: cards.loadNext,
    retryLoadTeachersIdsPage: cards.retry,

    /** Loads a teacher's whole profile; the returned clean-up forgets it. */
    initializeTeacher: (wanted: WantedTeacher) => {
      loadTeacher(wanted);
      return byNewest(resetTeacher);
    },
    retryLoadTeacher: loadTeacher,

    /** They are asked first when the order is there. */
    addTeacherToPreferred: (id: number) => {
      const { teacher, catalogTeachers, taughtSubjects } = getState();
      const chosen = [teacher, ...catalogTeachers].find((one) => one?.id === id);
      const subjectIds = chosen?.teachingSubjects.map(({ subject }) => subject.id);
      setState({ taughtSubjects: { ...taughtSubjects, [id]: subjectIds } });
      setPreferred((teacherIds) => [...new Set([...teacherIds, id])]);
    },
    removeTeacherFromPreferred: (id: number) =>
      setPreferred((teacherIds) => teacherIds.filter((teacherId) => teacherId !== id)),
  };
};

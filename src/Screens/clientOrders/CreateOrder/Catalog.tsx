/*
 * Shows the teachers found for the answers in the order wizard. The search gives ids first, and
 * the cards are then loaded by pages; selectCatalog turns both stages into the flags that the
 * screen draws from. The effect asks for the first page once the screen has the focus, and the
 * list asks for the later ones.
 */
import { useCallback, useEffect } from 'react';
import { AppEvents, emit } from '../../../app/events';
import { Screens, useFocusEffect, useIsFocused, useNavigation } from '../../../app/navigation';
import { type Slices, useSelector } from '../../../app/store';
import { selectIsSearchingTeachers } from '../../../features/clientOrders/createOrder';
import { CreateOrderEvent } from '../../../services';
import { Spinner } from '../../../ui';
import { TeacherCatalogue } from '../../../widgets/TeacherCatalogue';
import { CreateOrderCatalogTeacherActions } from './TeacherActions';

const selectCatalog = (slices: Slices) => {
  const { state, catalogControls } = slices.createOrder;
  const { subjectId, subjectDivisionIds, subjectAdditionIds } = state.orderParams;
  // A failed search and a failed page look the same in the list, but the retry has to repeat the
  // right one, so they are kept apart.
  const hasSearchFailed = !!state.errorLoadingTeachersIds;
  const hasPageFailed = !!state.errorLoadingTeachersIdsPage;
  const hasCards = state.teachersIdsPageIndex > 0;
  // With 30 ids and a page index of 0 the first page is needed; at index 1 it no longer is. A
  // failed page also ends the need, otherwise the spinner would hide the error and its retry.
  return {
    subject: { subjectId, subjectDivisionIds, subjectAdditionIds },
    teachers: state.catalogTeachers,
    isSearching: selectIsSearchingTeachers(slices),
    hasSearchFailed,
    needsFirstPage: state.teachersIds.length > 0 && !hasCards && !hasPageFailed,
    loading: state.loadingTeachersIdsPage,
    error: hasSearchFailed || hasPageFailed,
    empty: state.catalogTeachersIsEmpty,
    controls: catalogControls,
  };
};

/** The teachers who suit the answers so far. */
const Catalog = () => {
  const { subject, teachers, isSearching, hasSearchFailed, needsFirstPage, controls, ...list } =
    useSelector(selectCatalog);
  const { navigate } = useNavigation();
  const isFocused = useIsFocused();
  // The empty dependencies keep the callback the same between renders, so the event is logged per
  // visit and not per render.
  useFocusEffect(useCallback(() => emit(AppEvents.LOG_ANALYTIC_EVENT, CreateOrderEvent.CO_Catalog), []));
  // Behind the questions only their number is needed.
  useEffect(() => {
    if (isFocused && needsFirstPage) controls.loadTeachersIdsPage();
  }, [isFocused, needsFirstPage, controls]);

  if (isSearching || needsFirstPage) return <Spinner style={{ flex: 1 }} />;
  return (
    <TeacherCatalogue
      {...subject}
      {...list}
      teachers={teachers}
      Actions={CreateOrderCatalogTeacherActions}
      videoIdPrefix="createOrderCatalog"
      onShowFullCard={({ id }) => navigate(Screens.CreateOrderCatalogTeacherInfo, { id: String(id) })}
      errorMessage="Ошибка загрузки репетиторов"
      emptyText=""
      onLoadNext={controls.loadTeachersIdsPage}
      onRetry={hasSearchFailed ? controls.retryLoadTeachersIds : controls.retryLoadTeachersIdsPage}
    />
  );
};

export default Catalog;

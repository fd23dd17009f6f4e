import { useCallback, useEffect } from 'react';
import type { FlatListProps } from 'react-native';
import type { TeacherShort } from '../../../api';
import { AppEvents, AvatarVideoEvents, emit } from '../../../app/events';
import { Screens, useFocusEffect, useIsFocused, useNavigation } from '../../../app/navigation';
import { type Slices, useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { CreateOrderEvent } from '../../../services';
import { Spinner, useMediaQuery } from '../../../ui';
import { TeacherCardShort } from '../../../widgets';
import { PagedList } from '../../../widgets/PagedList';
import { CreateOrderCatalogTeacherActions, isPreferred } from './TeacherActions';

const VIDEO_ID_PREFIX = 'createOrderCatalog';

type OnViewable = NonNullable<FlatListProps<TeacherShort>['onViewableItemsChanged']>;

/** Whoever is looked at introduces himself. */
const playFirst: OnViewable = ({ viewableItems: [first] }) => {
  if (first) emit(AvatarVideoEvents.PLAY, `${VIDEO_ID_PREFIX}${first.item.id}`);
};

const selectCatalog = ({ createOrder: { state, catalogControls } }: Slices) => {
  const { subjectId, subjectDivisionIds, subjectAdditionIds, teacherIds } = state.orderParams;
  return {
    teachers: state.catalogTeachers,
    isSearching: state.loadingTeachersIds,
    hasSearchFailed: !!state.errorLoadingTeachersIds,
    isFound: state.teachersIdsLoaded,
    isLoadingPage: state.loadingTeachersIdsPage,
    hasPageFailed: !!state.errorLoadingTeachersIdsPage,
    isEmpty: state.catalogTeachersIsEmpty,
    isBeginning: state.teachersIdsPageIndex === 0,
    subject: { subjectId, subjectDivisionIds, subjectAdditionIds },
    teacherIds,
    controls: catalogControls,
  };
};

/** The teachers who suit the answers so far. */
const Catalog = () => {
  const { teachers, subject, teacherIds, controls, ...state } = useSelector(selectCatalog);
  const { navigate } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  // Behind the questions the list has no height: there it would load all teachers, page after page.
  const isShown = useIsFocused();
  useFocusEffect(useCallback(() => emit(AppEvents.LOG_ANALYTIC_EVENT, CreateOrderEvent.CO_Catalog), []));

  const isFirstPageDue = state.isFound && !state.isEmpty && state.isBeginning && !state.hasPageFailed;
  useEffect(() => {
    if (isShown && isFirstPageDue) controls.loadTeachersIdsPage();
  }, [isShown, isFirstPageDue, controls]);

  if (state.isSearching || isFirstPageDue) return <Spinner style={{ flex: 1 }} />;
  return (
    <PagedList
      // A list keeps for good what it counts as seen.
      key={desktop ? 'wide' : 'narrow'}
      items={teachers}
      renderItem={(teacher) => (
        <TeacherCardShort
          teacher={teacher}
          {...subject}
          videoIdPrefix={VIDEO_ID_PREFIX}
          actionsButtons={
            <CreateOrderCatalogTeacherActions teacherId={teacher.id} isPreferred={isPreferred(teacher, teacherIds)} />
          }
          onPressShowFullCard={() => navigate(Screens.CreateOrderCatalogTeacherInfo, { id: String(teacher.id) })}
        />
      )}
      onViewableItemsChanged={playFirst}
      viewabilityConfig={{ itemVisiblePercentThreshold: desktop ? 65 : 20, minimumViewTime: 500 }}
      loading={state.isLoadingPage}
      error={state.hasSearchFailed || state.hasPageFailed}
      errorMessage="Ошибка загрузки репетиторов"
      empty={state.isEmpty}
      emptyText=""
      onLoadNext={isShown ? controls.loadTeachersIdsPage : undefined}
      onRetry={state.hasSearchFailed ? controls.retryLoadTeachersIds : controls.retryLoadTeachersIdsPage}
    />
  );
};

export default Catalog;

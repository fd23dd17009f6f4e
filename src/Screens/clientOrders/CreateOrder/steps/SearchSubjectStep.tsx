import { useSelector } from '../../../../app/store';
import { Step } from '../../../../features/clientOrders/createOrder';
import { ListWithTextInput } from '../../../../ui';
import { NOTHING_FOUND } from '../../../../widgets/SearchLists';
import { takeTyped } from '../useForward';
import { StepScreen } from './StepScreen';
import { useMoveOn } from './useMoveOn';

/** The first question. */
export const SearchSubjectStep = () => {
  const { items, searchTerm, searchedTerm, chosen, loading, error, controls } = useSelector(({ createOrder }) => ({
    items: createOrder.state.searchSubjects,
    searchTerm: createOrder.state.searchSubjectsSearchTerm,
    searchedTerm: createOrder.state.searchedSubjectsTerm,
    chosen: createOrder.state.searchSubject,
    loading: createOrder.state.loadingSearchSubjects,
    error: createOrder.state.errorLoadingSearchSubjects,
    controls: createOrder.searchSubjectControls,
  }));
  const pick = useMoveOn(controls.setSearchSubject);
  const searchAgain = () => controls.loadSearchSubjects(searchTerm);
  return (
    <StepScreen
      step={Step.SearchSubject}
      heading="Какой предмет Вас интересует?"
      // Subjects that are there can be chosen all the same.
      failure={
        !!error &&
        !items.length && {
          message: 'Не удалось загрузить предметы.',
          onRetry: searchAgain,
        }
      }
    >
      <ListWithTextInput
        scrollEnabled={false}
        textInputPlaceholder="поиск, например ЕГЭ химия"
        searchTerm={searchTerm}
        onSetSearchTerm={({ searchTerm: term }) => controls.setSearchSubjectsSearchTerm(term)}
        loading={loading}
        searchedTerm={searchedTerm}
        hasFailed={!!error}
        onRetry={searchAgain}
        submitRef={takeTyped(searchTerm, chosen)}
        items={items}
        itemValueKey="name"
        emptyListText={error ? undefined : NOTHING_FOUND.subject}
        selectedItemId={chosen?.id}
        onSetItem={({ item }) => pick(item)}
      />
    </StepScreen>
  );
};

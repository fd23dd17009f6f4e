/*
 * Draws the catalogue of teachers for the order held in the clientOrder slice, as long as that
 * order is in progress. The screen selects the list, its loading state and the controls that load
 * more, and hands them to TeacherCatalogue, which gets Actions for the buttons of a teacher.
 * Actions reads the store by itself, so what changes there reaches the buttons without new props
 * for the list. Showing the full card leads to another screen, with both ids turned into strings
 * for its route.
 */
import { useEffect } from 'react';
import type { CatalogueTeacher } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { OrderState } from '../../../enums';
import { OnboardingCard } from '../../../widgets/OnboardingCard';
import { TeacherCatalogue } from '../../../widgets/TeacherCatalogue';
import { ClientOrderCatalogTeacherActions } from './ClientOrderCatalogTeacherActions';

const Actions = ({ teacher: { id, cellPhone, orderData } }: { teacher: CatalogueTeacher }) => {
  // The loading flag is one for the whole order, so an action on one teacher shows on the buttons
  // of the others too. The phone is looked up by teacher id, and where the map has none the one
  // that came with the teacher is used.
  const { loading, phoneOfThisOrder } = useSelector(({ clientOrder: { state } }) => ({
    loading: state.loadingOrderTeachersAction,
    phoneOfThisOrder: state.orderTeachersCellPhoneMap[id],
  }));
  return (
    <ClientOrderCatalogTeacherActions
      loading={loading}
      teacherId={id}
      cellPhone={phoneOfThisOrder || cellPhone}
      isAppointable={!!orderData?.isAppointable}
      isPreferred={!!orderData?.isPreferred}
    />
  );
};

/** The teachers who match an order of the client. */
const ClientOrderCatalog = () => {
  const { navigate } = useNavigation();
  // Without an order isInProgress is false as well, since undefined is no state of an order.
  const { orderId, isInProgress, teachers, isEmpty, loading, error, controls } = useSelector(
    ({ clientOrder: { state, catalogControls } }) => ({
      orderId: state.orderId,
      isInProgress: state.order?.state === OrderState.InProgress,
      teachers: state.catalogTeachers,
      isEmpty: state.catalogTeachersIsEmpty,
      loading: state.loadingCatalogTeachers,
      error: state.errorLoadingCatalogTeachers,
      controls: catalogControls,
    }),
  );
  // Selected by itself: with the teachers it would be another record, and all cards be drawn again, for each page of them.
  const subject = useSelector(({ clientOrder: { state } }) => ({
    subjectId: state.order?.subject?.id,
    subjectDivisionIds: state.order?.subjectDivisions.map(({ id }) => id),
    subjectAdditionIds: state.order?.subjectAdditions.map(({ id }) => id),
  }));
  // Stands before the early return, as hooks must, so the event goes out on mount even if nothing
  // is drawn yet.
  useEffect(() => emit(AppEvents.LOG_ANALYTIC_EVENT, 'ClientOrder_Catalog'), []);

  // Past this line orderId is set, which the loading calls and the route below rely on.
  if (!isInProgress || !orderId) return null;
  return (
    <TeacherCatalogue
      {...subject}
      teachers={teachers}
      Actions={Actions}
      videoIdPrefix="clientOrderCatalog"
      onShowFullCard={({ id }) =>
        navigate(Screens.ClientOrderCatalogTeacherInfo, { id: String(id), orderId: String(orderId) })
      }
      loading={loading}
      error={!!error}
      errorMessage="Ошибка при загрузке репетиторов"
      empty={isEmpty}
      emptyText="Нет репетиторов"
      onLoadNext={() => controls.loadCatalogTeachers(orderId)}
      onRetry={() => controls.retryLoadCatalogTeachers(orderId)}
      ListHeaderComponent={
        <OnboardingCard
          text="Выбирайте репетиторов, с которыми хотите связаться."
          asyncStorageKey="clientOrderCatalogOnboarding"
        />
      }
    />
  );
};

export default ClientOrderCatalog;

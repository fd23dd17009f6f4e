/*
 * Shows the teachers of the client's current order in one scroll view: a hint, a switch for new
 * requests, the cards, and the empty, loading or error state. All of it is read from the
 * clientOrder slice, and nothing is drawn unless the order is in progress or finished. The one
 * load that the screen asks for itself is a retry after an error. The cards come from an array
 * that is already in the store, and are drawn in portions as the end of the list comes near.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { OrderRelatedTeacher } from '../../../api';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { OrderState } from '../../../enums';
import { EmptyView, ShowView, Switch, useMediaQuery, useNearView, useScrollToView } from '../../../ui';
import { LoadingOrError } from '../../../widgets';
import { useSilenceOnLeave } from '../../../widgets/Avatar';
import { HeldPlace } from '../../../widgets/HeldPlace';
import { OnboardingCard } from '../../../widgets/OnboardingCard';
import { OrderTeacherCard } from './OrderTeacherCard';

/**
 * The switch keeps no value of its own: it shows the flag of the order in the store, so it turns
 * only once the store has changed. While the order or either change is loading it is disabled, so
 * a second press can't send another change on top of the first.
 */
const RequestsSwitch = ({ orderId }: { orderId: number }) => {
  const { isInProgress, isRequestsEnabled, disabled, controls } = useSelector(
    ({ clientOrder: { state, orderControls } }) => ({
      isInProgress: state.order?.state === OrderState.InProgress,
      isRequestsEnabled: !!state.order?.isRequestsEnabled,
      disabled: state.loadingOrder || state.loadingShowOrder || state.loadingHideOrder,
      controls: orderControls,
    }),
  );
  // Chosen by the present value: a switch that is on hides the order, one that is off shows it.
  const change = isRequestsEnabled ? controls.hideOrder : controls.showOrder;
  return (
    isInProgress && (
      <Switch
        label="Получать отклики"
        value={isRequestsEnabled}
        disabled={disabled}
        onPress={() => change(orderId)}
        wrapperStyle={styles.switch}
      />
    )
  );
};

const GAP = 15;
/**
 * Both the first portion and the size of each further one. With 45 teachers 20 are drawn, then 40,
 * then a limit of 60, at which the slice simply ends at 45.
 */
const CARDS_AT_ONCE = 20;

/**
 * The cards beside each other, more of them as the end comes near. No list of the framework: that would draw pairs anew
 * when a card before them goes, and end the countdowns that run in them.
 */
const Cards = ({ teachers, orderId }: { teachers: OrderRelatedTeacher[]; orderId: number }) => {
  const { navigate } = useNavigation();
  const { desktop } = useMediaQuery(mediaQueries);
  // An empty view after the cards; its place tells how near the end of the list is.
  const end = useRef<View>(null);
  const isEndNear = useNearView(end);
  const [drawn, setDrawn] = useState(CARDS_AT_ONCE);
  const hasMore = drawn < teachers.length;
  // The number drawn is a dependency, so while the end stays near, each portion starts the timer
  // for the next one. It stops when the limit has reached the number of teachers.
  useEffect(() => {
    if (!isEndNear || !hasMore) return;
    // Later, when the cards drawn last have moved the end.
    const timer = setTimeout(() => setDrawn(drawn + CARDS_AT_ONCE), 100);
    // If the end moves away within the 100 ms, the waiting portion is dropped.
    return () => clearTimeout(timer);
  }, [isEndNear, hasMore, drawn]);

  // Route parameters are strings, so both ids are converted here, and the screen that opens turns
  // them back into numbers.
  const open = ({ id }: OrderRelatedTeacher) =>
    navigate(Screens.ClientOrderTeachersTeacherInfo, { id: String(id), orderId: String(orderId) });

  return (
    <>
      <View style={styles.cards}>
        {teachers.slice(0, drawn).map((teacher) => (
          <View key={teacher.id} style={[styles.cell, desktop && styles.half]}>
            <OrderTeacherCard teacher={teacher} videoIdPrefix="orderTeacher" onPress={open} />
          </View>
        ))}
      </View>
      <View ref={end} />
    </>
  );
};

/** The teachers who have responded to an order of the client, and those whom he has invited. */
const ClientOrderTeachers = () => {
  const { orderId, hasTeachers, teachers, isLoaded, loading, error, controls } = useSelector(
    ({ clientOrder: { state, orderTeachersControls } }) => ({
      orderId: state.orderId,
      hasTeachers: state.order?.state === OrderState.InProgress || state.order?.state === OrderState.Finished,
      teachers: state.orderTeachers,
      isLoaded: state.orderTeachersLoaded,
      loading: state.loadingOrderTeachers,
      error: state.errorLoadingOrderTeachers,
      controls: orderTeachersControls,
    }),
  );
  const { scrollViewRef, showView } = useScrollToView({ offset: GAP });
  useSilenceOnLeave();

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (!hasTeachers || !orderId) return null;
  return (
    <ScrollView ref={scrollViewRef} contentContainerStyle={styles.content}>
      <HeldPlace list={scrollViewRef} items={teachers} />
      <OnboardingCard
        text="Здесь будут репетиторы, которые откликнутся на вашу заявку, а также те, кому вы отправите приглашение."
        asyncStorageKey="clientOrderTeachersOnboarding"
        style={styles.hint}
      />
      <RequestsSwitch orderId={orderId} />
      <ShowView value={showView}>
        <Cards teachers={teachers} orderId={orderId} />
      </ShowView>
      {isLoaded && teachers.length === 0 && <EmptyView text="У вас еще нет откликов и приглашений" />}
      <LoadingOrError
        loading={loading}
        error={!!error}
        errorMessage="Ошибка при загрузке репетиторов"
        onRetry={() => controls.retryLoadOrderTeachers(orderId)}
      />
    </ScrollView>
  );
};

export default ClientOrderTeachers;

/**
 * Each cell has 7.5 of padding on both sides, which puts 15 between two cards in a row. The
 * negative margin of the row takes the outer 7.5 back, so the cards line up with the hint and the
 * switch.
 */
const styles = StyleSheet.create({
  content: { padding: GAP },
  hint: { marginBottom: GAP },
  switch: { marginTop: 0, marginBottom: GAP },
  cards: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -GAP / 2 },
  cell: { width: '100%', paddingHorizontal: GAP / 2, marginBottom: GAP },
  half: { width: '50%' },
});

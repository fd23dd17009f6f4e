/*
 * Draws the two buttons of the order wizard, one for the questions and one for the teachers. Both
 * use NavButton for the title, the layout and the disabled state, and fill its box with what they
 * read from the store: the progress of the order, or the search and its result. Where a press
 * leads is decided by the parent through onPress.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { selectIsSearchingTeachers, selectProgress } from '../../../features/clientOrders/createOrder';
import { Progress, Spinner, type StyleSets, Text, Touchable, useMediaQuery } from '../../../ui';

type NavButtonProps = { title: string; onPress: () => void; children?: ReactNode };

/** Leads to the questions or to the teachers, and tells how things stand there. Once the order exists, nothing leads away. */
const NavButton = ({ title, onPress, children }: NavButtonProps) => {
  // Read here and not in each button, so both are disabled at the same moment.
  const isCreated = useSelector(({ createOrder }) => !!createOrder.state.createOrderResponse);
  const { select, desktop } = useMediaQuery(mediaQueries);
  return (
    <Touchable disabled={isCreated} onPress={onPress} style={[styles.button, select(buttonStyles)]}>
      <Text fontStyle="medium" fontSize={desktop ? 17 : undefined}>
        {title}
      </Text>
      <View style={styles.box}>{children}</View>
    </Touchable>
  );
};

type OrderFillingProgressProps = {
  /** From 0 to 100. */
  progress: number;
};

const OrderFillingProgress = ({ progress }: OrderFillingProgressProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <Progress
      percentage={progress}
      strokeWidth={5}
      radius={desktop ? 27 : 20}
      fontSize={desktop ? 14 : 10}
      fontStyle="bold"
      color={Palette.Primary()}
      scaleColor={Palette.PrimaryLight(0.2)}
    />
  );
};

type NavButtonOwnProps = Pick<NavButtonProps, 'onPress'>;

/**
 * At zero the box stays empty. The comparison matters: a bare progress before the && would put the
 * number 0 into a View, where React Native allows no text outside of Text.
 */
export const OrderNavButton = ({ onPress }: NavButtonOwnProps) => {
  const progress = useSelector(selectProgress);
  return (
    <NavButton title="Заявка" onPress={onPress}>
      {progress > 0 && <OrderFillingProgress progress={progress} />}
    </NavButton>
  );
};

/**
 * A running search shows the spinner even if an earlier count is loaded, so an outdated number is
 * never seen beside it. A finished search shows its count, zero included. Before the first search
 * the box is empty.
 */
export const TeachersNavButton = ({ onPress }: NavButtonOwnProps) => {
  const { count, isLoaded } = useSelector(({ createOrder: { state } }) => ({
    count: state.teachersIds.length,
    isLoaded: state.teachersIdsLoaded,
  }));
  const isSearching = useSelector(selectIsSearchingTeachers);
  return (
    <NavButton title="Репетиторы" onPress={onPress}>
      {isSearching && <Spinner size="small" />}
      {isLoaded && !isSearching && (
        <Text color={Palette.Primary()} fontSize={16} fontStyle="medium">
          {String(count)}
        </Text>
      )}
    </NavButton>
  );
};

const buttonStyles: StyleSets<ViewStyle> = {
  mobile: { height: 55, justifyContent: 'space-evenly' },
  desktop: { height: 75, justifyContent: 'space-between', paddingHorizontal: 15 },
};

/**
 * The fixed width of the box keeps the title in place while a spinner, a number or nothing takes
 * turns in it. The larger ring, with a radius of 27, is about 54 across and fits.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row' },
  box: { alignItems: 'center', width: 65 },
});

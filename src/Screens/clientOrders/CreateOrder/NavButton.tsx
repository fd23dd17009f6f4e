import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { type StyleSets, Text, Touchable, useMediaQuery } from '../../../ui';

type NavButtonProps = { title: string; onPress: () => void; children?: ReactNode };

/** Leads to the questions or to the teachers, and tells how things stand there. Once the order exists, nothing leads away. */
const NavButton = ({ title, onPress, children }: NavButtonProps) => {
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

export const OrderNavButton = ({ onPress }: { onPress: () => void }) => <NavButton title="Заявка" onPress={onPress} />;

export const TeachersNavButton = ({ onPress }: { onPress: () => void }) => {
  const count = useSelector(({ createOrder }) => createOrder.state.teachersIds.length);
  return (
    <NavButton title="Репетиторы" onPress={onPress}>
      <Text>{count}</Text>
    </NavButton>
  );
};

const buttonStyles: StyleSets<ViewStyle> = {
  mobile: { height: 55, justifyContent: 'space-evenly' },
  desktop: { height: 75, justifyContent: 'space-between', paddingHorizontal: 15 },
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexDirection: 'row' },
  box: { alignItems: 'center', width: 65 },
});

import { mdiBell, mdiBellOff, mdiFilter, mdiFilterOff } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../../app/store';
import { Animations, mediaQueries, Palette } from '../../../../app/theme';
import { selectFilter } from '../../../../features/teacherOrders/newOrders';
import { AnimatedView, Icon, useMediaQuery } from '../../../../ui';
import { FilterButton } from '../../../../widgets/FilterButton';

/** Tells whether the teacher hears of new orders that fit the filter. */
const SubscriptionMark = ({ subscribed }: { subscribed: boolean }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <View pointerEvents="none" style={[styles.place, { top: desktop ? 13 : 2 }]}>
      <AnimatedView
        style={[
          styles.mark,
          { backgroundColor: subscribed ? Palette.Success() : Palette.Warning() },
          { animationName: Animations.zoomAndFadeIn, animationDelay: 600, animationDuration: 300 },
        ]}
      >
        <Icon path={subscribed ? mdiBell : mdiBellOff} size={12} color={Palette.White()} />
      </AnimatedView>
    </View>
  );
};

/** Opens the filter, once the teacher's own has come. */
export const FilterFab = ({ onPress }: { onPress: () => void }) => {
  const { filter, filterInitializing } = useSelector(selectFilter);
  if (filterInitializing) return null;
  return (
    <FilterButton text="Фильтр заявок" icon={filter.filterEnabled ? mdiFilter : mdiFilterOff} onPress={onPress}>
      <SubscriptionMark subscribed={!!filter.subscribeForMatches} />
    </FilterButton>
  );
};

const SIZE = 19;

const styles = StyleSheet.create({
  place: { left: -SIZE / 4, position: 'absolute' },
  mark: { alignItems: 'center', borderRadius: SIZE / 2, height: SIZE, justifyContent: 'center', width: SIZE },
});

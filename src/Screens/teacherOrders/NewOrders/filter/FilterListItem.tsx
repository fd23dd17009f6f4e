import { mdiCloseCircleOutline } from '@mdi/js';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Animations, Palette, uiProperties } from '../../../../app/theme';
import { AnimatedView, Icon, Text, Touchable } from '../../../../ui';
import { Appearing } from './Appearing';

export type FilterEntry = { id: number; name: string; details: string };

const LEAVE = {
  from: { opacity: 1, transform: [{ translateX: 0 }] },
  to: { opacity: 0, transform: [{ translateX: 20 }] },
};

/** The exit and a moment more. */
const REMOVAL = 300;

type FilterListItemProps = { item: FilterEntry; position: number; onPress: () => void; onRemove: () => void };

export const FilterListItem = ({ item: { name, details }, position, onPress, onRemove }: FilterListItemProps) => {
  const [removing, setRemoving] = useState(false);
  const remove = useEffectEvent(onRemove);
  useEffect(() => {
    if (!removing) return;
    // A filter that closes before has dropped its edits, this one too.
    const timer = setTimeout(() => remove(), REMOVAL);
    return () => clearTimeout(timer);
  }, [removing]);

  return (
    <Appearing moving="down" duration={300} delay={Math.max(0, 250 - 70 * position)}>
      <AnimatedView
        pointerEvents={removing ? 'none' : 'auto'}
        style={[styles.row, removing && { animationName: LEAVE, animationDuration: 200 }]}
      >
        <Touchable onPress={onPress} style={styles.texts}>
          <Text fontStyle="medium" numberOfLines={1}>
            {name}
          </Text>
          <Text appearance="secondary" fontSize={14} numberOfLines={1}>
            {details || ' '}
          </Text>
        </Touchable>
        <Touchable aria-label={`Убрать: ${name}`} hitSlop={10} onPress={() => setRemoving(true)}>
          <AnimatedView
            style={{
              animationName: Animations.zoomAndFadeIn,
              animationDelay: Math.max(0, 400 - 70 * position),
              animationDuration: 300,
            }}
          >
            <Icon path={mdiCloseCircleOutline} color={Palette.Primary()} />
          </AnimatedView>
        </Touchable>
      </AnimatedView>
    </Appearing>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: Palette.Gray240(),
    borderRadius: uiProperties.roundness.formItem,
    flexDirection: 'row',
    gap: 10,
    height: 61,
    paddingHorizontal: 15,
  },
  texts: { flex: 1, height: 39, justifyContent: 'center' },
});

import { mdiTrashCanOutline } from '@mdi/js';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette, uiProperties } from '../../../app/theme';
import { Button, Icon, ignoreSecondPress, moveFocus, Progress, Text, Touchable, useShownView } from '../../../ui';
import { PressCatcher } from '../../../ui/Modal/PressCatcher';

type RemoveButtonsProps = {
  /** Seconds to think again. */
  timeout: number;
  onRemove: () => void;
  onActivate: () => void;
  onCancel: () => void;
  disabled: boolean;
  /** The countdown covers the parent; else it takes a place of its own. */
  absoluteFillObjectWhenRemoveTimerActive?: boolean;
};

const STEPS_PER_SECOND = 10;
const STEP = 1000 / STEPS_PER_SECOND;
const DISC = 220;

/** Removes something after a countdown that can be cancelled. */
export const RemoveButtons = ({
  timeout,
  onRemove,
  onActivate,
  onCancel,
  disabled,
  absoluteFillObjectWhenRemoveTimerActive = true,
}: RemoveButtonsProps) => {
  const steps = timeout * STEPS_PER_SECOND;
  const [remaining, setRemaining] = useState(steps);
  const [active, setActive] = useState(false);
  const startedAt = useRef(0);

  useEffect(() => {
    if (!active || remaining === 0) return;
    const timer = setTimeout(() => {
      // A busy device is late with each step, and a hidden page takes one a second.
      const left = steps - Math.round((Date.now() - startedAt.current) / STEP);
      const next = Math.max(0, Math.min(left, remaining - 1));
      setRemaining(next);
      if (next === 0) onRemove();
    }, STEP);
    return () => clearTimeout(timer);
  }, [active, remaining, steps, onRemove]);

  // The middle of a high card may lie outside the window.
  const disc = useShownView(active);
  useEffect(() => {
    if (!active || !disc.current) return;
    ignoreSecondPress();
    // The button that had the focus is gone.
    moveFocus(disc.current);
  }, [active, disc]);

  const activate = () => {
    // Whatever an earlier countdown has left.
    setRemaining(steps);
    startedAt.current = Date.now();
    setActive(true);
    onActivate();
  };
  const cancel = () => {
    setActive(false);
    onCancel();
  };
  const removeNow = () => {
    setActive(false);
    onRemove();
  };

  // At zero the removal is on its way: it can be taken back no more, but sent again once it has failed.
  const isRemoving = disabled && remaining === 0;

  if (!active) {
    return (
      <Touchable aria-label="Удалить репетитора" disabled={disabled} onPress={activate} style={styles.trash}>
        <Icon path={mdiTrashCanOutline} color={Palette.Primary()} />
      </Touchable>
    );
  }
  return (
    <View style={absoluteFillObjectWhenRemoveTimerActive ? styles.cover : styles.square}>
      <PressCatcher onPress={isRemoving ? undefined : cancel} />
      <View ref={disc} style={styles.disc}>
        <View style={styles.ring}>
          <Progress
            aria-label="До удаления"
            percentage={100 - (remaining / steps) * 100}
            radius={105}
            strokeWidth={6}
            rotation={-90}
            color={Palette.Primary()}
            duration={100}
            showPercentage={false}
          />
        </View>
        <Text>Удалим через</Text>
        <Text fontSize={20} fontStyle="medium" style={styles.seconds}>
          {`${Math.ceil(remaining / STEPS_PER_SECOND)} сек.`}
        </Text>
        <Button disabled={isRemoving} onPress={cancel} style={styles.button}>
          Отмена
        </Button>
        <Button appearance="light" loading={isRemoving} onPress={removeNow} style={styles.button}>
          Удалить
        </Button>
      </View>
    </View>
  );
};

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  trash: {
    ...centred,
    position: 'absolute',
    bottom: 15,
    left: 15,
    width: 40,
    height: 40,
    borderRadius: uiProperties.roundness.formItem,
    backgroundColor: Palette.White(),
  },
  cover: { ...StyleSheet.absoluteFill, ...centred, backgroundColor: Palette.White(0.9) },
  square: { ...centred, alignSelf: 'center', width: DISC, height: DISC },
  disc: { ...centred, width: DISC, height: DISC, borderRadius: DISC / 2, backgroundColor: Palette.White() },
  ring: { ...StyleSheet.absoluteFill, ...centred, pointerEvents: 'none' },
  seconds: { marginTop: 3, marginBottom: 12 },
  button: { width: 95, height: 36, marginBottom: 5, paddingHorizontal: 5 },
});

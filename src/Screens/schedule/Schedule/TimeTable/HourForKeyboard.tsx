/*
 * Lays a button over one hour of a day column and shows the hour's highlight while the button has
 * focus. The parent gives it the hour as its key, so a move to another hour mounts a new button,
 * and takesFocus carries the focus over to it.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { Touchable } from '../../../../ui';
import type { KeyPress } from '../../../../ui/Touchable/keyboard';
import { TimeTableHour, type TimeTableHourProps } from './TimeTableHour';

type HourForKeyboardProps = TimeTableHourProps & {
  /** An arrow key has led here. */
  takesFocus: boolean;
  onPress: () => void;
  onKeyDown: (event: KeyPress) => void;
};

/** The one hour that the Tab key stops at. Presses by mouse and finger go through it. */
export const HourForKeyboard = ({ takesFocus, onPress, onKeyDown, ...cell }: HourForKeyboardProps) => {
  const { index, cellHeight, day } = cell;
  const button = useRef<View>(null);
  const [hasFocus, setHasFocus] = useState(false);
  // Runs on mount too, which is how a newly mounted button gets the focus. Until an arrow key is
  // used takesFocus is false, so opening a page doesn't move the focus.
  useLayoutEffect(() => {
    if (takesFocus) button.current?.focus();
  }, [takesFocus]);
  return (
    <>
      {hasFocus && <TimeTableHour {...cell} />}
      <Touchable
        ref={button}
        aria-label={`Добавить занятие: ${day.dayOfMonthAanMonthName}, ${index}:00`}
        onPress={onPress}
        onKeyDown={onKeyDown}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        style={{
          position: 'absolute',
          left: 0,
          right: 0,
          top: index * cellHeight,
          height: cellHeight,
          pointerEvents: 'none',
        }}
      />
    </>
  );
};

import { type CSSProperties, type Ref, useRef } from 'react';
import { View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { drawnFont } from '../Text';
import { notSelectable } from '../Touchable';
import { useKeyboard } from '../Touchable/keyboard';
import { ITEM_HEIGHT, useTurning } from './useTurning';

const ITEMS_IN_SIGHT = 5;

const scrollerStyle: CSSProperties = {
  width: 80,
  height: ITEMS_IN_SIGHT * ITEM_HEIGHT,
  boxSizing: 'border-box',
  paddingBlock: ((ITEMS_IN_SIGHT - 1) / 2) * ITEM_HEIGHT,
  overflowY: 'scroll',
  scrollbarWidth: 'none',
  scrollSnapType: 'y mandatory',
  overscrollBehavior: 'contain',
  outline: 'none',
  maskImage: 'linear-gradient(transparent, black 40%, black 60%, transparent)',
};

const itemStyle: CSSProperties = {
  height: ITEM_HEIGHT,
  lineHeight: `${ITEM_HEIGHT}px`,
  scrollSnapAlign: 'center',
  textAlign: 'center',
  cursor: 'pointer',
  ...notSelectable,
  fontSize: 22,
  ...drawnFont('regular'),
  color: Palette.PrimaryTextColor(),
};

const stepsByKey: Record<string, number> = { ArrowUp: -1, ArrowDown: 1, PageUp: -5, PageDown: 5 };

type WheelProps = {
  label: string;
  numbers: readonly number[];
  value: number;
  onChange: (value: number) => void;
  onEnter: () => void;
  /** A digit, or what stands between hours and minutes. */
  onType: (key: string) => void;
  onBlur: () => void;
  ref?: Ref<View>;
};

/** Numbers one above the other; the one in the middle is chosen. Turned, pressed, or typed. */
export const Wheel = ({ label, numbers, value, onChange, onEnter, onType, onBlur, ref }: WheelProps) => {
  const scroller = useRef<HTMLDivElement>(null);
  const position = numbers.indexOf(value);

  const choose = (place: number) => {
    const chosen = numbers[Math.max(0, Math.min(place, numbers.length - 1))];
    if (chosen !== undefined && chosen !== value) onChange(chosen);
  };
  useTurning(scroller, position, choose);

  const keyboard = useKeyboard([], (event) => {
    const step = stepsByKey[event.key];
    if (step) choose(position + step);
    else if (/^[\d:., ]$/.test(event.key)) onType(event.key);
    else if (event.key === 'Enter') onEnter();
    else return;
    event.preventDefault();
  });

  return (
    <View
      ref={ref}
      role="spinbutton"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={numbers[0]}
      aria-valuemax={numbers.at(-1)}
      aria-valuenow={value}
      onBlur={onBlur}
      style={{ borderRadius: uiProperties.roundness.formItem }}
      {...keyboard}
    >
      <div ref={scroller} tabIndex={-1} aria-hidden style={scrollerStyle}>
        {numbers.map((number, place) => (
          // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: for the pointer only
          <div key={number} style={itemStyle} onClick={() => choose(place)}>
            {String(number).padStart(2, '0')}
          </div>
        ))}
      </div>
    </View>
  );
};

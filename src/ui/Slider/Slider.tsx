/*
 * Turns presses, drags and keys into new values for one marker or for the two ends of a range.
 * `take` notes in a ref which marker the finger means, `follow` turns the finger's travel into
 * values, and `release` or a lost gesture ends in `finish`. During a drag the slider draws its own
 * values; afterwards it draws the owner's again, so the markers go back if the owner has not taken
 * the new ones. Keys bypass the drag state and go straight to the callbacks.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { MARKER_SIZE, Marker } from './Marker';
import { fromShare, moveMarker, nearestMarker, type Scale, toShare } from './values';

type SliderProps = {
  /** One number, or the two ends of a range. */
  values: readonly number[];
  min?: number;
  max?: number;
  step?: number;
  /** Whether the two markers may meet. */
  allowOverlap?: boolean;
  /** Comes with every new value during a drag. */
  onValuesChange?: (values: number[]) => void;
  /**
   * Comes at the end of a drag or press, and after a change by keys. A marker that was held but
   * not moved reports its old values.
   */
  onValuesChangeFinish?: (values: number[]) => void;
  selectedTrackColor?: string;
  unselectedTrackColor?: string;
  /** Replaces the style that fills the place given and centres the track in it. */
  containerStyle?: StyleProp<ViewStyle>;
  'aria-label'?: string;
};

/**
 * `pressedAt` is in page coordinates and `from` in those of the touch area. Only the travel
 * between two page positions is added to `from`, so the two never mix.
 */
type Drag = { marker: number; values: number[]; pressedAt: { x: number; y: number }; from: number; isMoving: boolean };

/** A finger this near to a marker has taken hold of it. */
const GRIP = 26;

/** A press beside the markers waits for so much movement, because it may be the beginning of a scroll. */
const DRAG_START = 5;

/** A finger that goes up or down scrolls the page. */
const browserStyle: object = { touchAction: 'pan-y', cursor: 'pointer' };

export const Slider = ({
  values: given,
  min = 0,
  max = 10,
  step = 1,
  allowOverlap = false,
  onValuesChange,
  onValuesChangeFinish,
  selectedTrackColor = Palette.Primary(),
  unselectedTrackColor = Palette.Gray240(),
  containerStyle = styles.container,
  'aria-label': label = 'Значение',
}: SliderProps) => {
  const scale: Scale = { min, max, step, allowOverlap };
  // Zero until the first layout. A ref is enough, because the handlers read it when a finger comes
  // down or moves.
  const width = useRef(0);
  const drag = useRef<Drag>(undefined);
  const [dragged, setDragged] = useState<number[]>();
  const values = dragged ?? given;
  const shares = values.map((value) => toShare(value, scale));
  // A single marker selects from the beginning of the track, a range from its first marker: 2 and
  // 8 on a scale of 0 to 10 give left 20% and width 60%.
  const start = shares.length > 1 ? (shares[0] ?? 0) : 0;
  const end = shares.at(-1) ?? 0;

  // The track is one marker narrower than the touch area, half a marker on either side. The lower
  // bound of 1 prevents a division by zero before layout.
  const valueAt = (x: number) => fromShare((x - MARKER_SIZE / 2) / Math.max(1, width.current - MARKER_SIZE), scale);
  const placeOf = (share: number) => MARKER_SIZE / 2 + share * (width.current - MARKER_SIZE);

  const take = ({ nativeEvent: { locationX, pageX, pageY } }: GestureResponderEvent) => {
    const marker = nearestMarker(values, valueAt(locationX));
    const place = placeOf(shares[marker] ?? 0);
    // A held marker starts from its own place, so it does not jump to the finger: taken at 110
    // while it stands at 100, it goes to 130 after a travel of 30.
    const isHeld = Math.abs(place - locationX) <= GRIP;
    drag.current = {
      marker,
      values: [...values],
      pressedAt: { x: pageX, y: pageY },
      from: isHeld ? place : locationX,
      isMoving: isHeld,
    };
    return isHeld;
  };
  const moveTo = (current: Drag, x: number) => {
    const moved = moveMarker(current.values, current.marker, valueAt(x), scale);
    // `moveMarker` returns a new array even when nothing changed, so the marker's own value is
    // compared. Travel within one step thus reports nothing.
    if (moved[current.marker] === current.values[current.marker]) return;
    // The ref has the new values at once, while the state waits for a render; the next move and
    // `finish` read the ref.
    current.values = moved;
    setDragged(moved);
    onValuesChange?.(moved);
  };
  const follow = ({ nativeEvent: { pageX } }: GestureResponderEvent) => {
    const current = drag.current;
    if (!current) return;
    const travel = pageX - current.pressedAt.x;
    // Once begun, a drag goes on even if the finger comes back to where it was pressed.
    current.isMoving ||= Math.abs(travel) >= DRAG_START;
    if (current.isMoving) moveTo(current, current.from + travel);
  };
  const finish = () => {
    const current = drag.current;
    drag.current = undefined;
    setDragged(undefined);
    if (current?.isMoving) onValuesChangeFinish?.(current.values);
  };
  const release = ({ nativeEvent: { pageY } }: GestureResponderEvent) => {
    // A press beside the markers counts if the finger has hardly moved in either direction; then
    // the marker goes to the pressed place. Marking it as moving makes `finish` report it.
    const isPress = drag.current && !drag.current.isMoving && Math.abs(pageY - drag.current.pressedAt.y) < DRAG_START;
    if (drag.current && isPress) {
      drag.current.isMoving = true;
      moveTo(drag.current, drag.current.from);
    }
    finish();
  };

  // Keys set no state of the slider's own: the marker moves when the owner passes the new values
  // back.
  const moveByKeys = (marker: number, wanted: number) => {
    const moved = moveMarker(values, marker, wanted, scale);
    if (moved[marker] === values[marker]) return;
    onValuesChange?.(moved);
    onValuesChangeFinish?.(moved);
  };

  return (
    <View style={styles.fill}>
      <View style={containerStyle}>
        <View
          pointerEvents="box-only"
          onLayout={({ nativeEvent }) => {
            width.current = nativeEvent.layout.width;
          }}
          onStartShouldSetResponder={() => true}
          onResponderGrant={take}
          onResponderMove={follow}
          onResponderRelease={release}
          onResponderTerminationRequest={() => !drag.current?.isMoving}
          onResponderTerminate={finish}
          style={[styles.touchArea, browserStyle]}
        >
          <View style={[styles.track, { backgroundColor: unselectedTrackColor }]}>
            <View
              style={[
                styles.selected,
                { left: `${start * 100}%`, width: `${(end - start) * 100}%`, backgroundColor: selectedTrackColor },
              ]}
            />
            {values.map((value, marker) => (
              <Marker
                // biome-ignore lint/suspicious/noArrayIndexKey: a marker is its place in the list
                key={marker}
                aria-label={values.length > 1 ? `${label}, ${marker === 0 ? 'от' : 'до'}` : label}
                value={value}
                share={shares[marker] ?? 0}
                scale={scale}
                onMove={(wanted) => moveByKeys(marker, wanted)}
              />
            ))}
          </View>
        </View>
      </View>
    </View>
  );
};

/**
 * The side padding of the touch area must stay half of `MARKER_SIZE`, since `valueAt` and
 * `placeOf` count on it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  touchArea: { width: '100%', height: 40, justifyContent: 'center', paddingHorizontal: MARKER_SIZE / 2 },
  track: { height: 6, borderRadius: 3 },
  selected: { position: 'absolute', height: '100%', borderRadius: 3 },
});

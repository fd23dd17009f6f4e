/*
 * Draws a progress ring that is open at the bottom and sets the buttons for sound, speed and
 * playing into the opening. It holds no state: the values come as props and presses go out through
 * the callbacks. The opening is worked out from the width of the button row, so a larger video
 * gets a ring that closes further around the same buttons.
 */
import { mdiPlay, mdiReplay, mdiVolumeMedium, mdiVolumeMute } from '@mdi/js';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon, Progress, Text, Touchable } from '../../ui';
import { AROUND_VIDEO, calcProgressRadius, calcSegmentLength } from './ring';

type ControlsProps = {
  /** Of the video. */
  size: number;
  /** From 0 to 100. */
  progress: number;
  videoSpeed: number;
  mute: boolean;
  /**
   * Changes the icon and label of the last button, but not its callback: `onReplayPress` is called
   * for starting and for starting anew, and the owner tells them apart.
   */
  paused: boolean;
  onChangeVideoSpeedPress: () => void;
  onToggleSoundPress: () => void;
  onReplayPress: () => void;
};

/**
 * Both the white edge around a disc and the thickness of the ring.
 */
const FRAME = 5;
const DISC = 34;
const WIDE_DISC = 48;
/**
 * 2 * 34 + 48 + 4 * 5 = 136. Three discs have six edges, but the negative margin in `styles.frame`
 * lays neighbouring edges over each other, which leaves four.
 */
const ROW_WIDTH = 2 * DISC + WIDE_DISC + 4 * FRAME;
/** Between the row and the ends of the ring. */
const AIR = 15;
/** The browser's player tells its time four times a second; the ring moves evenly from one to the next. */
const STEP_DURATION = 250;

type DiscProps = { label: string; onPress: () => void; width?: number; children: ReactNode };

/**
 * Only the width varies: the wide disc is 48 by 34 with a rounding of 17, which makes it a pill.
 */
const Disc = ({ label, onPress, width = DISC, children }: DiscProps) => (
  <Touchable aria-label={label} onPress={onPress} style={styles.frame}>
    <View style={[styles.disc, { width }]}>{children}</View>
  </Touchable>
);

/** The ring around a video and the buttons in its opening. */
export const Controls = ({
  size,
  progress,
  videoSpeed,
  mute,
  paused,
  onChangeVideoSpeedPress,
  onToggleSoundPress,
  onReplayPress,
}: ControlsProps) => {
  const radius = calcProgressRadius(size);
  // For a size of 150 the radius is 85 and the circle about 534 long. The opening takes 136 + 2 *
  // 15 = 166 of it, or 0.31, so `progressLength` is about 0.69 and `rotation` about 56 degrees.
  const { progressLength, rotation } = calcSegmentLength(ROW_WIDTH + 2 * AIR, radius);
  return (
    <View pointerEvents="box-none" style={styles.square}>
      <View pointerEvents="none">
        <Progress
          aria-label="Просмотрено"
          percentage={progress}
          radius={radius}
          strokeWidth={FRAME}
          length={progressLength}
          rotation={rotation + 90}
          color={Palette.Primary()}
          scaleColor={Palette.PrimaryLight(0.25)}
          duration={STEP_DURATION}
          showPercentage={false}
        />
      </View>
      <View pointerEvents="box-none" style={styles.row}>
        <Disc label={mute ? 'Включить звук' : 'Выключить звук'} onPress={onToggleSoundPress}>
          <Icon path={mute ? mdiVolumeMute : mdiVolumeMedium} size={20} color={Palette.Primary()} />
        </Disc>
        <Disc label={`Скорость видео: X${videoSpeed}`} onPress={onChangeVideoSpeedPress} width={WIDE_DISC}>
          <Text fontSize={13} fontStyle="bold" color={Palette.Primary()}>{`X${videoSpeed}`}</Text>
        </Disc>
        <Disc label={paused ? 'Смотреть видео' : 'Смотреть видео с начала'} onPress={onReplayPress}>
          <Icon path={paused ? mdiPlay : mdiReplay} size={20} color={Palette.Primary()} />
        </Disc>
      </View>
    </View>
  );
};

/**
 * The negative `inset` spreads the square beyond its parent, to 170 for a video of 150, which is
 * twice the ring's radius. A change to `FRAME` or `DISC` moves `ROW_WIDTH` along, but the rounding
 * of 22 in `frame` is written out: 17 for the disc and 5 for the edge.
 */
const styles = StyleSheet.create({
  square: { position: 'absolute', inset: -AROUND_VIDEO, alignItems: 'center' },
  row: { position: 'absolute', bottom: -5, flexDirection: 'row' },
  frame: { padding: FRAME, borderRadius: 22, backgroundColor: Palette.White(), marginHorizontal: -FRAME / 2 },
  disc: {
    height: DISC,
    borderRadius: DISC / 2,
    borderWidth: 4,
    borderColor: Palette.Primary(),
    alignItems: 'center',
    justifyContent: 'center',
  },
});

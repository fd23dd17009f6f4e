/*
 * Shows the whole picture with a rectangle over it that can be moved or pulled by its corners, and
 * reports the part it encloses. One live crop holds the state: layout gives it the side, props the
 * minimum, and gestures and buttons the rest, all through update. Nested live views draw the
 * square, the picture and the rectangle from it.
 */
import { mdiReload, mdiRestore } from '@mdi/js';
import { memo, useLayoutEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import {
  canGrab,
  corners,
  createFreeCrop,
  dragRectangle,
  type FreeCrop,
  freeCropParams,
  GRIP,
  pictureStyle,
  rectangleStyle,
  squareStyle,
  turnFree,
  withMinimum,
  withSide,
} from './freeCrop';
import { GestureArea, type Live, LiveView, update, useLive, useReport } from './live';
import { RoundButtons } from './RoundButtons';
import type { OpenedProps } from './types';

type FreehandCropperProps = OpenedProps & {
  /** The smallest rectangle, in pixels along the picture's own width and height. */
  minWidth: number;
  minHeight: number;
};

/** A rectangle is drawn over the whole picture, by its corners. */
export const FreehandCropper = memo(({ file, minWidth, minHeight, onChange }: FreehandCropperProps) => {
  // The crop is made before its width is known. The layout handler supplies the side, and does so
  // again when the width changes; the reported pixels do not depend on it.
  const crop = useLive(createFreeCrop(file.imageSize));
  // The minimum limits turns as well as pulls: with 800 by 800, a picture of 1000 by 800 stays
  // unturned.
  useLayoutEffect(() => {
    update(crop, withMinimum, { width: minWidth, height: minHeight });
  }, [crop, minWidth, minHeight]);
  useReport(crop, freeCropParams, onChange);
  return (
    <View onLayout={({ nativeEvent }) => update(crop, withSide, nativeEvent.layout.width)}>
      <Stage crop={crop} uri={file.imagePreview} />
      <RoundButtons
        marginTop={30}
        buttons={[
          { label: 'Повернуть влево', icon: mdiRestore, onPress: () => update(crop, turnFree, -90) },
          { label: 'Повернуть вправо', icon: mdiReload, onPress: () => update(crop, turnFree, 90) },
        ]}
      />
    </View>
  );
});

/**
 * Picture and rectangle are siblings inside the square, so a style that turns the picture does not
 * turn the handles with it.
 */
const Stage = ({ crop, uri }: { crop: Live<FreeCrop>; uri: string }) => (
  <GestureArea live={crop} grabs={canGrab} onDrag={dragRectangle}>
    <LiveView live={crop} styleOf={squareStyle} style={styles.area}>
      <LiveView live={crop} styleOf={pictureStyle} style={styles.placed}>
        <Image source={{ uri }} resizeMode="stretch" style={styles.picture} />
      </LiveView>
      <LiveView live={crop} styleOf={rectangleStyle} style={[styles.placed, styles.rectangle, movable]}>
        {corners.map(({ vertical, horizontal }) => {
          const isFirst = vertical === 'north' && horizontal === 'west';
          // The grip is centred on the corner, so an offset of GRIP would put the handle's edge
          // exactly there. Taking off OUTSIDE moves it 7 out, and of its 15 the other 8 lie
          // inside. All corners but the north-west one stand out by the line's width more.
          const outside = GRIP - OUTSIDE - (isFirst ? 0 : CROPPER_WIDTH);
          return (
            <View
              key={vertical + horizontal}
              style={[
                styles.placed,
                styles.grip,
                vertical === 'north' ? { top: -GRIP } : { bottom: -GRIP },
                horizontal === 'west' ? { left: -GRIP } : { right: -GRIP },
                (vertical === 'north') === (horizontal === 'west') ? resizable : resizableOtherwise,
              ]}
            >
              <View
                style={[
                  styles.placed,
                  styles.handle,
                  vertical === 'north' ? { top: outside } : { bottom: outside },
                  horizontal === 'west' ? { left: outside } : { right: outside },
                ]}
              />
            </View>
          );
        })}
      </LiveView>
    </LiveView>
  </GestureArea>
);

/** Of the rectangle's line. */
const CROPPER_WIDTH = StyleSheet.hairlineWidth;

/** So far a handle stands out of its corner. */
const OUTSIDE = 7;

/** A finger beside the rectangle scrolls the page. */
const movable: object = { cursor: 'move', touchAction: 'none' };
/**
 * For north-west and south-east, the corners where both comparisons agree; the other two lie on
 * the other diagonal and need the mirrored cursor.
 */
const resizable: object = { cursor: 'nwse-resize', touchAction: 'none' };
const resizableOtherwise: object = { cursor: 'nesw-resize', touchAction: 'none' };

/**
 * The children of the area are placed absolutely and add no height to it, so its height has to
 * come from squareStyle.
 */
const styles = StyleSheet.create({
  area: {
    width: '100%',
    borderRadius: uiProperties.roundness.formItem,
    backgroundColor: Palette.Gray180(),
  },
  placed: { position: 'absolute' },
  picture: { width: '100%', height: '100%' },
  // An outline lies outside of what is cropped.
  rectangle: { outlineWidth: CROPPER_WIDTH, outlineStyle: 'dashed', outlineColor: 'rgb(255,255,0)' },
  grip: { width: 2 * GRIP, height: 2 * GRIP },
  handle: { width: 15, height: 15, backgroundColor: 'rgb(255,0,0)' },
});

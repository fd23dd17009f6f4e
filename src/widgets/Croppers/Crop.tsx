/*
 * Lets a picture be moved, zoomed and turned beneath a fixed frame, and reports the part that lies
 * under it. The outer component measures the width, and the inner one creates a live crop from it.
 * Gestures, buttons and layout effects change that one crop through functions from fixedCrop; the
 * picture's place and the reported parameters are both derived from it.
 */
import { mdiMagnifyMinusOutline, mdiMagnifyPlusOutline, mdiReload, mdiRestore } from '@mdi/js';
import { memo, useLayoutEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import {
  createFixedCrop,
  dragPicture,
  type FixedCrop,
  fixedCropParams,
  frameWithin,
  isGliding,
  laidOutSize,
  picturePlace,
  pinchPicture,
  turn,
  withFrame,
  withMinimum,
  zoom,
} from './fixedCrop';
import { GestureArea, type Live, LiveView, update, useLive, useReport } from './live';
import { RoundButtons } from './RoundButtons';
import type { Size } from './turns';
import type { OpenedProps } from './types';

type CropProps = OpenedProps & {
  /** Only their ratio counts. */
  cropFrameWidth: number;
  cropFrameHeight: number;
  /** The smallest crop, in pixels of the turned picture. */
  minWidth?: number;
  minHeight?: number;
};

/**
 * Steps add up and do not compound: five presses from the start give a zoom of 1.25, and a part
 * 600 pixels wide becomes 480.
 */
const ZOOM_STEP = 0.05;
/** A second press would turn a picture that is still turning. */
const TURN_TIME = 150;

/** The picture is moved, zoomed and turned beneath a frame of given proportions. */
export const Crop = memo((props: CropProps) => {
  // 0 means not measured yet, and the cropper waits for a width because its frame is computed from
  // it. A later layout of width 0 keeps the known one; otherwise the cropper would unmount and
  // lose what was picked.
  const [side, setSide] = useState(0);
  return (
    <View onLayout={({ nativeEvent }) => setSide((known) => nativeEvent.layout.width || known)}>
      {side > 0 && <Cropper {...props} side={side} />}
    </View>
  );
});

const Cropper = ({ file, side, minWidth = 0, minHeight = 0, onChange, ...props }: CropProps & { side: number }) => {
  // Taken from the first render only, so later props do not change the frame's ratio. It also
  // stays the same object; a new one on each render would run the frame's effect each time.
  const [proportions] = useState({ width: props.cropFrameWidth, height: props.cropFrameHeight });
  const crop = useLive(createFixedCrop(file.imageSize, frameWithin(side, proportions)));
  useLayoutEffect(() => {
    update(crop, withMinimum, { width: minWidth, height: minHeight });
  }, [crop, minWidth, minHeight]);
  // A new width resizes the frame but keeps the picked part of the picture.
  useLayoutEffect(() => {
    update(crop, withFrame, frameWithin(side, proportions));
  }, [crop, side, proportions]);
  useReport(crop, fixedCropParams, onChange);

  // The time from which a turn is accepted again. It lives in a ref because nothing drawn depends
  // on it.
  const canTurnFrom = useRef(0);
  const rotate = (degrees: number) => {
    // An early press is dropped and not queued: after a turn at 1000 ms, one at 1100 does nothing
    // and one at 1150 turns.
    if (Date.now() < canTurnFrom.current) return;
    canTurnFrom.current = Date.now() + TURN_TIME;
    update(crop, turn, degrees);
  };

  return (
    <>
      <Stage crop={crop} file={file} frame={frameWithin(side, proportions)} side={side} />
      <RoundButtons
        marginTop={20}
        buttons={[
          { label: 'Уменьшить', icon: mdiMagnifyMinusOutline, onPress: () => update(crop, zoom, -ZOOM_STEP) },
          { label: 'Увеличить', icon: mdiMagnifyPlusOutline, onPress: () => update(crop, zoom, ZOOM_STEP) },
          { label: 'Повернуть влево', icon: mdiRestore, onPress: () => rotate(-90) },
          { label: 'Повернуть вправо', icon: mdiReload, onPress: () => rotate(90) },
        ]}
      />
    </>
  );
};

type StageProps = Pick<CropProps, 'file'> & { crop: Live<FixedCrop>; frame: Size; side: number };

const Stage = ({ crop, file, frame, side }: StageProps) => {
  const { width, height } = laidOutSize(file.imageSize, frame);
  // The margins around the centred frame: a side of 330 and a frame of 200 by 300 leave 65 beside
  // it and 15 above.
  const beside = (side - frame.width) / 2;
  const above = (side - frame.height) / 2;
  // Centred in the square before any movement. A picture longer than the square gets a negative
  // offset, and the area's hidden overflow cuts off the rest.
  const place = { left: (side - width) / 2, top: (side - height) / 2, width, height };
  // The upper and lower shades span the whole width and the side ones only the frame's height. If
  // they overlapped, the translucent black would be darker in the corners.
  return (
    <GestureArea
      live={crop}
      onDrag={dragPicture}
      onPinch={pinchPicture}
      style={[styles.area, grabbed, { width: side, height: side }]}
    >
      <LiveView live={crop} styleOf={picturePlace} glides={isGliding} style={[styles.placed, place]}>
        <Image source={{ uri: file.imagePreview }} resizeMode="stretch" style={styles.picture} />
      </LiveView>
      <View style={[styles.placed, styles.dimmed, { left: 0, right: 0, top: 0, height: above }]} />
      <View style={[styles.placed, styles.dimmed, { left: 0, right: 0, bottom: 0, height: above }]} />
      <View style={[styles.placed, styles.dimmed, { left: 0, width: beside, top: above, bottom: above }]} />
      <View style={[styles.placed, styles.dimmed, { right: 0, width: beside, top: above, bottom: above }]} />
      <View style={[styles.placed, styles.frame, { left: beside, top: above, ...frame }]} />
    </GestureArea>
  );
};

/** A finger on the picture moves it and not the page. */
const grabbed: object = { cursor: 'grab', touchAction: 'none' };

const styles = StyleSheet.create({
  area: {
    overflow: 'hidden',
    borderRadius: uiProperties.roundness.formItem,
    backgroundColor: Palette.Gray180(),
  },
  placed: { position: 'absolute' },
  picture: { width: '100%', height: '100%' },
  dimmed: { backgroundColor: Palette.Black(0.6), pointerEvents: 'none' },
  frame: { borderWidth: 1, borderColor: Palette.White(0.5), pointerEvents: 'none' },
});

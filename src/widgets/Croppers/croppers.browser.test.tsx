/*
 * Works both croppers in a browser by mouse, finger, wheel and keyboard, and checks what they
 * report. The central check compares colours: a screenshot of the framed part is set against the
 * same part drawn from the reported parameters. The tests share one mock, cleared before each of
 * them, and its newest call counts as the current record. A test therefore waits for a first
 * report before it goes on.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { cdp, page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { alongShownSides, drawPart } from '../../../sandbox/site/crop';
import { drag, pause } from '../../../tools/drag';
import type { CropParams } from '../../api';
import { Crop, FreehandCropper } from '.';
import type { CroppedFile } from './types';

const SIDE = 330;
const onChange = vi.fn<(params: CropParams) => void>();
/**
 * Throws when nothing was reported, so a missing report fails with a clear message and not as a
 * property of undefined.
 */
const last = () => {
  const params = onChange.mock.lastCall?.[0];
  if (!params) throw new Error('Nothing was reported');
  return params;
};
beforeEach(() => onChange.mockClear());

/** Each point of the picture has a colour of its own. */
const takePicture = (width: number, height: number) => {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const drawing = canvas.getContext('2d');
  const pixels = new ImageData(width, height);
  // Red grows to the right and green downwards, so a shift, a turn or a wrong scale shows up as
  // other colours. At a quarter of the width red is 63.75, stored as 64.
  for (let point = 0; point < width * height; point++) {
    const across = (point % width) / width;
    const down = Math.floor(point / width) / height;
    pixels.data.set([across * 255, down * 255, 128, 255], point * 4);
  }
  drawing?.putImageData(pixels, 0, 0);
  return { imageSize: { width, height }, imagePreview: canvas.toDataURL() };
};

type Box = { x: number; y: number; width: number; height: number };

/** The colours at 16 points of the picture, or of a part of the screen that it shows. */
const coloursOf = async (address: string, onScreen?: Box) => {
  const image = Object.assign(new Image(), { src: address });
  await image.decode();
  const canvas = Object.assign(document.createElement('canvas'), { width: 80, height: 80 });
  const drawing = canvas.getContext('2d');
  // The page of a test is shown smaller than it is.
  const scale = onScreen ? image.width / window.innerWidth : 1;
  const { x, y, width, height } = onScreen ?? { x: 0, y: 0, width: image.width, height: image.height };
  // Either source is scaled to 80 by 80, so a screenshot and a drawing of different sizes can be
  // compared point by point.
  drawing?.drawImage(image, x * scale, y * scale, width * scale, height * scale, 0, 0, 80, 80);
  // The samples keep 10 away from the edges. In the narrowest box, 80 wide, the handles reach
  // about 8 inwards and are just missed.
  return [10, 30, 50, 70].flatMap((down) =>
    [10, 30, 50, 70].flatMap((across) => [...(drawing?.getImageData(across, down, 1, 1).data ?? [])]),
  );
};

/** How much the part of the screen differs from what the server cuts out, in steps of a colour. */
const differenceFrom = async (part: CropParams, address: string, onScreen: Box) => {
  const shot = await page.screenshot({ save: false });
  const seen = await coloursOf(`data:image/png;base64,${shot}`, onScreen);
  const cut = await coloursOf(`data:image/svg+xml,${encodeURIComponent(drawPart(address, part))}`);
  // The largest of the 64 channel differences counts, so a single wrong point is enough to fail.
  return Math.max(...seen.map((colour, position) => Math.abs(colour - (cut[position] ?? 0))));
};

/** By mouse, and then by keyboard. */
const press = async (name: string, times = 1) => {
  await page.getByRole('button', { name }).click();
  // The click leaves the focus on the button, so Enter presses it again. Counting starts at 1
  // because the click was the first press.
  for (let time = 1; time < times; time++) await userEvent.keyboard('{Enter}');
};

test('the picture under the frame is what the record cuts out', async () => {
  const file = takePicture(600, 400);
  await render(
    <View style={{ width: SIDE }}>
      <Crop file={file} cropFrameWidth={2} cropFrameHeight={3} onChange={onChange} />
    </View>,
  );
  // The frame is 2 to 3, so the full height of 400 allows a width of 266.7, and half of the
  // remaining 333.3 lies to the left. Both are rounded.
  await expect.poll(() => onChange.mock.lastCall?.[0]).toMatchObject({ x: 167, y: 0, width: 267, height: 400 });

  // Where the frame lies on the screen: 200 by 300, centred in a square of 330.
  const frame = { x: 65, y: 15, width: 200, height: 300 };
  await press('Увеличить', 8);
  await drag({ from: { x: 160, y: 160 }, by: { x: 37, y: -31 } });
  // Polled, because the picture may still be gliding to its place when the record is already
  // final.
  await expect.poll(() => differenceFrom(last(), file.imagePreview, frame)).toBeLessThan(5);
  await press('Повернуть вправо');
  await press('Увеличить', 6);
  await drag({ from: { x: 160, y: 160 }, by: { x: 20, y: 45 }, finger: true });
  expect(last()).toMatchObject({ rotate: 90 });
  await expect.poll(() => differenceFrom(last(), file.imagePreview, frame)).toBeLessThan(5);
});

test('two fingers and the wheel zoom, from what is shown', async () => {
  await render(
    <View style={{ width: SIDE }}>
      <Crop file={takePicture(600, 600)} cropFrameWidth={1} cropFrameHeight={1} onChange={onChange} />
    </View>,
  );
  await expect.poll(() => onChange.mock.lastCall?.[0]?.width).toBe(600);
  await press('Увеличить', 5);
  // Five steps of 0.05 make a zoom of 1.25, and 600 / 1.25 is 480.
  expect(last().width).toBe(480);

  const touch = (type: string, ...distances: number[]) =>
    cdp().send('Input.dispatchTouchEvent', {
      type,
      touchPoints: distances.map((distance, id) => ({ id, x: 160 + distance, y: 160 })),
    } as never);
  await touch('touchStart', -40);
  await touch('touchStart', -40, 40);
  // The fingers go from 80 apart to 120, a factor of 1.5, so 480 becomes 320. Their middle stays
  // at the centre, which leaves (600 - 320) / 2 = 140 on each side.
  await touch('touchMove', -60, 60);
  await touch('touchEnd');
  await expect.poll(() => last().width).toBe(320);
  expect(last()).toMatchObject({ x: 140, y: 140 });

  await cdp().send('Input.dispatchMouseEvent', {
    type: 'mouseWheel',
    x: 160,
    y: 160,
    deltaX: 0,
    deltaY: 1000,
  } as never);
  // However far the wheel turns, zooming out ends at the whole picture.
  await expect.poll(() => last().width).toBe(600);
});

test('the drawn rectangle is what the record cuts out, turned or not and in any width', async () => {
  const file = takePicture(400, 600);
  // The padding adds 60 to the width, so the cropper itself is exactly as wide as asked and its
  // contents begin at 30.
  const cropper = (width: number) => (
    <View style={{ width: width + 60, padding: 30 }}>
      <FreehandCropper file={file} minWidth={100} minHeight={100} onChange={onChange} />
    </View>
  );
  const { rerender } = await render(cropper(300));
  await expect.poll(() => onChange.mock.lastCall?.[0]).toMatchObject({ x: 0, y: 0, width: 400, height: 600 });

  // The picture is 200 wide, 300 high, and begins at 80 and 30.
  await drag({ from: { x: 80, y: 30 }, by: { x: 40, y: 60 } });
  await drag({ from: { x: 180, y: 230 }, by: { x: -20, y: -30 }, finger: true });
  const params = last();
  // Two pixels go to a unit. The first drag pulls the corner in and leaves 160 by 240 units; the
  // second starts inside and moves the rectangle back, to 20 and 30 from the picture's corner.
  expect(params).toMatchObject({ x: 40, y: 60, width: 320, height: 480 });
  const box = { x: 100, y: 60, width: 160, height: 240 };
  expect(await differenceFrom(params, file.imagePreview, box)).toBeLessThan(5);

  await rerender(cropper(150));
  // Everything is halved: the picture now begins at 55 and 30, and the rectangle 10 and 15 further
  // in.
  const narrower = { x: 65, y: 45, width: 80, height: 120 };
  await expect.poll(() => differenceFrom(params, file.imagePreview, narrower)).toBeLessThan(8);
  // A new width alone must not change the record.
  expect(last()).toEqual(params);

  await rerender(cropper(300));
  await press('Повернуть влево');
  await drag({ from: { x: 30, y: 80 }, by: { x: 60, y: 20 } });
  // Shares of the shown sides are applied to the picture's own: 60 of 300 across gives 80 of 400,
  // and 20 of 200 down gives 60 of 600. That is why alongShownSides converts the record before it
  // is drawn.
  expect(last()).toMatchObject({ x: 80, y: 60, width: 320, height: 540, rotate: -90 });
  const turned = { x: 90, y: 100, width: 240, height: 180 };
  await expect.poll(() => differenceFrom(alongShownSides(last()), file.imagePreview, turned)).toBeLessThan(5);
});

test('on a phone held sideways the picture is no higher than the window', async () => {
  await page.viewport(844, 390);
  await render(<Crop file={takePicture(100, 100)} cropFrameWidth={1} cropFrameHeight={1} onChange={onChange} />);
  const button = await page.getByRole('button', { name: 'Увеличить' }).findElement();
  await expect.poll(() => button.getBoundingClientRect().bottom).toBeLessThan(390);
});

/** Keeps what it hears of, as a slice does, and so gives a new callback each time. */
const Owner = ({ file }: { file: CroppedFile }) => {
  const [, keep] = useState<CropParams>();
  // The copy is a new object, so React renders again even for equal parameters. A cropper that
  // reported whenever its callback changed would never come to rest here.
  const hear = (params: CropParams) => {
    onChange(params);
    keep({ ...params });
  };
  return (
    <View style={{ width: SIDE }}>
      <Crop file={file} cropFrameWidth={1} cropFrameHeight={1} onChange={hear} />
      <FreehandCropper file={file} minWidth={10} minHeight={10} onChange={hear} />
    </View>
  );
};

test('an owner that keeps each record is not told again and again', async () => {
  await render(<Owner file={takePicture(100, 100)} />);
  // Four buttons belong to Crop and two to FreehandCropper, so both have been laid out.
  await expect.poll(() => page.getByRole('button').elements().length).toBe(6);
  await pause(200);
  const calls = onChange.mock.calls.length;
  // More than one call shows that there were reports at all; without it, silence would pass the
  // check below.
  expect(calls).toBeGreaterThan(1);
  await pause(200);
  expect(onChange.mock.calls.length).toBe(calls);
});

test('a picture of unknown size shows nothing', async () => {
  const tell = vi.spyOn(console, 'error').mockImplementation(() => {});
  await render(<Owner file={{ imagePreview: '' }} />);
  // One message from each of the two croppers.
  await expect.poll(() => tell.mock.calls.length).toBe(2);
  expect(tell).toHaveBeenCalledWith('imageSize not defined');
  expect(page.getByRole('button').elements()).toEqual([]);
  expect(onChange).not.toHaveBeenCalled();
});

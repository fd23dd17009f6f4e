/*
 * Plays real videos through `Avatar` and reads the outcome from the `video` elements: which of
 * them play, at what time, and with what sound and speed. Avatars affect one another through the
 * play event and the shared settings, so some tests open two at once. Players change their state
 * some time after a press, hence the polling.
 */
import type { ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { openScreen } from '../../../sandbox/openScreen';
import { longVideo } from '../../../sandbox/site/longVideo';
import { AvatarVideoEvents, emit } from '../../app/events';
import { Avatar } from '.';

const videoSrc = `data:video/mp4;base64,${longVideo}`;
const photo = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>')}`;

/**
 * `avatarVideoId` serves as the key, so avatars opened together need different ones.
 */
const openAvatars = (...avatars: ComponentProps<typeof Avatar>[]) =>
  openScreen(() => (
    <View>
      {avatars.map((avatar) => (
        <Avatar key={avatar.avatarVideoId} {...avatar} />
      ))}
    </View>
  ));

const videos = () => [...document.querySelectorAll('video')];
/**
 * In page order: [true, false] means that the first plays and the second stands still.
 */
const playing = () => videos().map(({ paused }) => !paused);
const button = (name: string | RegExp, position = 0) => page.getByRole('button', { name }).nth(position);

afterEach(() => vi.restoreAllMocks());

it('plays one video at a time, goes on where it stopped, and starts the playing one anew', async () => {
  await openAvatars({ videoSrc, avatarVideoId: 'one' }, { videoSrc, avatarVideoId: 'other' });
  await button('Смотреть видео').click();
  await expect.poll(playing).toEqual([true, false]);
  // Lets the video get well past its beginning, so that going on can be told from starting anew.
  await expect.poll(() => videos()[0]?.currentTime).toBeGreaterThan(0.5);

  // The first one's button now offers the beginning.
  await button('Смотреть видео', 1).click();
  await expect.poll(playing).toEqual([false, true]);
  // Read once the first video stands still. Going on must not fall below this mark, and starting
  // anew must.
  const stoppedAt = videos()[0]?.currentTime ?? 0;
  await button('Смотреть видео', 0).click();
  await expect.poll(playing).toEqual([true, false]);
  expect(videos()[0]?.currentTime).toBeGreaterThanOrEqual(stoppedAt);

  // Only the playing video's button has this longer label, so it is the first one's again.
  await button('Смотреть видео с начала').click();
  await expect.poll(() => videos()[0]?.currentTime).toBeLessThan(stoppedAt);
  expect(playing()).toEqual([true, false]);
});

it('goes on where it stood after it was scrolled far away', async () => {
  await openScreen(() => (
    <ScrollView testID="list" style={{ height: 800 }}>
      <Avatar videoSrc={videoSrc} avatarVideoId="one" />
      <View style={{ height: 5000 }} />
    </ScrollView>
  ));
  await button('Смотреть видео').click();
  await expect.poll(() => videos()[0]?.currentTime).toBeGreaterThan(0.5);
  // Names an id that no avatar here has, which stops this video. While playing it would keep its
  // player however far it is scrolled.
  emit(AvatarVideoEvents.PLAY, 'another');
  const list = page.getByTestId('list').element();
  list.scrollTop = 5000;
  // The element itself is gone, so the time found after scrolling back comes from what the avatar
  // kept, not from the old player.
  await expect.poll(videos).toEqual([]);
  list.scrollTop = 0;
  await expect.poll(() => videos()[0]?.currentTime).toBeGreaterThan(0.5);
});

it('keeps one sound and one speed for all', async () => {
  await openAvatars({ videoSrc, avatarVideoId: 'one' }, { videoSrc, avatarVideoId: 'other' });
  const settings = () => videos().map(({ muted, playbackRate }) => `${muted ? 'mute' : 'loud'} ${playbackRate}`);
  await expect.poll(settings).toEqual(['mute 1', 'mute 1']);
  await button('Включить звук').click();
  // The speeds go round from 1 to 1.5, 2 and back to 1. The second avatar's button is pressed, and
  // both videos must follow.
  for (const speed of ['1.5', '2', '1', '1.5']) {
    await button(/Скорость/, 1).click();
    await expect.poll(settings).toEqual([`loud ${speed}`, `loud ${speed}`]);
  }
  // `button` picks the first match, so one element is expected although both avatars bear this
  // label.
  expect(button('Скорость видео: X1.5').elements()).toHaveLength(1);
});

it('stays a paused video when the browser refuses to start it', async () => {
  await openAvatars({ videoSrc, imageSrc: photo });
  // Only the first start is refused; the second press reaches the browser's own `play`.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockRejectedValueOnce(new DOMException('', 'NotAllowedError'));
  await button('Смотреть видео').click();
  await button('Смотреть видео').click();
  await expect.poll(playing).toEqual([true]);
});

it('shows the photo for a video that fails, and a silhouette for a photo that does', async () => {
  const broken = 'data:video/mp4;base64,AAAA';
  await openAvatars(
    { videoSrc: broken, imageSrc: photo, avatarVideoId: 'with a photo' },
    { videoSrc: broken, imageSrc: 'data:image/png;base64,AAAA', avatarVideoId: 'with a broken one' },
    { imageSrc: '/img/no_photo.png', avatarVideoId: 'with the placeholder' },
  );
  const shown = (element: string) => document.querySelectorAll(element).length;
  // No video is left, the first avatar shows its photo, and the other two show the silhouette. The
  // photo is an SVG inside an `img`, so it doesn't count as an `svg` element.
  await expect.poll(() => ['video', 'img', 'svg'].map(shown)).toEqual([0, 1, 2]);
});

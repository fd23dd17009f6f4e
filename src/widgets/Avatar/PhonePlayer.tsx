import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView, type VideoViewProps } from 'expo-video';
import { type ComponentType, useEffect, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';
import type { VideoComponentProps } from './VideoComponent.types';

/** Seconds between two reports of the time. */
const REPORT_INTERVAL = 0.25;

// The page's type check reads the declarations of the library's browser half here.
const PhoneVideoView = VideoView as ComponentType<VideoViewProps>;

/** Only of a video that plays: an iPhone would start any other. */
const setSpeed = (player: VideoPlayer, speed: number) => {
  if (player.playing && player.playbackRate !== speed) player.playbackRate = speed;
};

const PhonePlayer = ({
  videoSrc,
  mute,
  videoSpeed,
  startAt,
  onTimeUpdate,
  onPausedChange,
  onMediaError,
  onLoad,
  ref,
}: VideoComponentProps) => {
  const player = useVideoPlayer(videoSrc, (created) => {
    created.timeUpdateEventInterval = REPORT_INTERVAL;
  });
  useEffect(() => {
    player.muted = mute;
  }, [player, mute]);
  useEffect(() => setSpeed(player, videoSpeed), [player, videoSpeed]);

  const isAtEnd = () => player.duration > 0 && player.currentTime >= player.duration - REPORT_INTERVAL;
  useImperativeHandle(ref, () => ({
    // At its end a phone's player would stay there, where a browser's begins anew.
    play: () => (isAtEnd() ? player.replay() : player.play()),
    replay: () => {
      player.replay();
      player.play();
    },
    stop: () => player.pause(),
  }));

  useEventListener(player, 'sourceLoad', () => {
    player.currentTime ||= startAt;
    onLoad();
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    if (player.duration) onTimeUpdate({ currentTime, duration: player.duration });
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    // While it waits for the network it doesn't play either, but goes on by itself.
    if (isPlaying) {
      setSpeed(player, videoSpeed);
      onPausedChange(false);
    } else if (player.status === 'readyToPlay' && !isAtEnd()) onPausedChange(true);
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onMediaError();
  });

  return (
    <PhoneVideoView
      player={player}
      nativeControls={false}
      contentFit="cover"
      // Android's other surface can't be cut to a circle.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
};

export default PhonePlayer;

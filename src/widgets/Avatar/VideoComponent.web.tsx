import { type CSSProperties, useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoComponentProps } from './VideoComponent.types';

/** Placed, it lies over the photo that stands in for it. */
const style: CSSProperties = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' };

/** The browser's own player. */
export const VideoComponent = ({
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
  const video = useRef<HTMLVideoElement>(null);
  const tellPaused = () => {
    if (video.current) onPausedChange(video.current.paused && !video.current.ended);
  };
  const play = () => {
    // A browser refuses to start one with sound before the first press on the page, and breaks off a start that is stopped.
    video.current?.play().catch(tellPaused);
  };
  useImperativeHandle(ref, () => ({
    play,
    replay: () => {
      if (video.current) video.current.currentTime = 0;
      play();
    },
    stop: () => video.current?.pause(),
  }));
  useEffect(() => {
    if (video.current) video.current.playbackRate = videoSpeed;
  }, [videoSpeed]);

  return (
    <video
      ref={video}
      src={videoSrc}
      muted={mute}
      playsInline
      disablePictureInPicture
      preload="metadata"
      tabIndex={-1}
      onLoadedMetadata={({ currentTarget }) => {
        currentTarget.currentTime ||= startAt;
        onLoad();
      }}
      onTimeUpdate={({ currentTarget: { currentTime, duration } }) => {
        if (duration) onTimeUpdate({ currentTime, duration });
      }}
      onPlay={tellPaused}
      onPause={tellPaused}
      onError={onMediaError}
      style={style}
    />
  );
};

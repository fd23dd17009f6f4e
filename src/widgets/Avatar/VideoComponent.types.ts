import type { Ref } from 'react';

/** What the owner of a player can ask of it. */
export type VideoHandle = {
  /** From where it stands. */
  play: () => void;
  replay: () => void;
  stop: () => void;
};

export type VideoComponentProps = {
  videoSrc: string;
  mute: boolean;
  videoSpeed: number;
  /** Where a player that is new stands at first. In seconds, as all times here. */
  startAt: number;
  onTimeUpdate: (time: { currentTime: number; duration: number }) => void;
  /**
   * What the player really does: a browser may refuse to start, and a phone call stops it. A video that has come to its
   * end counts as playing.
   */
  onPausedChange: (paused: boolean) => void;
  onMediaError: () => void;
  onLoad: () => void;
  ref: Ref<VideoHandle>;
};

/** Safari on iPhones shows a video's first picture only once it has been moved to one. */
export const FIRST_PICTURE = 0.01;

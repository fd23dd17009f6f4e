import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { AvatarVideoEvents, emit, useEvent } from '../../app/events';
import { useSelector } from '../../app/store';
import { Palette } from '../../app/theme';
import { Spinner, useNearView } from '../../ui';
import { Controls } from './Controls';
import { calcProgressInPercentage } from './ring';
import { selectAvatar } from './selectors';
import { VideoComponent } from './VideoComponent';
import { FIRST_PICTURE, type VideoHandle } from './VideoComponent.types';

type VideoAvatarProps = {
  avatarVideoId: string;
  videoSrc: string;
  /** Shown until the video has a picture. */
  photoSrc?: string;
  size: number;
  onMediaError: () => void;
};

/**
 * A round video that plays when `AvatarVideoEvents.PLAY` names it, and stops when that names another one: so at most one
 * plays. While it plays already, its own name starts it anew.
 */
export const VideoAvatar = ({ avatarVideoId, videoSrc, photoSrc, size, onMediaError }: VideoAvatarProps) => {
  const { mute, videoSpeed, controls } = useSelector(selectAvatar);
  const frame = useRef<View>(null);
  const isNear = useNearView(frame);
  const player = useRef<VideoHandle>(null);
  const [isLoading, setIsLoading] = useState(true);
  // Kept here, since the player goes when it is scrolled far away.
  const [{ currentTime, duration }, setTime] = useState({ currentTime: FIRST_PICTURE, duration: 0 });
  const [paused, setPaused] = useState(true);
  // Two events may come before the next drawing.
  const isPausedNow = useRef(true);
  const tellPaused = (isPaused: boolean) => {
    isPausedNow.current = isPaused;
    setPaused(isPaused);
  };

  useEvent(
    AvatarVideoEvents.PLAY,
    (id) => {
      if (!player.current) return;
      const isMeant = id === avatarVideoId;
      if (!isMeant) player.current.stop();
      else if (isPausedNow.current) player.current.play();
      else player.current.replay();
      tellPaused(!isMeant);
    },
    [avatarVideoId],
  );

  return (
    <View ref={frame} style={{ width: size, height: size }}>
      <View style={[styles.circle, { borderRadius: size / 2 }]}>
        {!!photoSrc && <Image source={{ uri: photoSrc }} style={StyleSheet.absoluteFill} />}
        {/* Phones can hold few players at a time. One that plays stays: people listen while they read on. */}
        {(isNear || !paused) && (
          <VideoComponent
            ref={player}
            videoSrc={videoSrc}
            mute={mute}
            videoSpeed={videoSpeed}
            startAt={currentTime}
            onTimeUpdate={setTime}
            onPausedChange={tellPaused}
            onMediaError={onMediaError}
            onLoad={() => setIsLoading(false)}
          />
        )}
        {isLoading && <Spinner style={StyleSheet.absoluteFill} />}
      </View>
      <Controls
        size={size}
        progress={duration ? calcProgressInPercentage(currentTime, duration) : 0}
        videoSpeed={videoSpeed}
        mute={mute}
        paused={paused}
        onChangeVideoSpeedPress={controls.changeSpeed}
        onToggleSoundPress={controls.toggleSound}
        onReplayPress={() => emit(AvatarVideoEvents.PLAY, avatarVideoId)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  circle: { flex: 1, overflow: 'hidden', backgroundColor: Palette.Gray240() },
});

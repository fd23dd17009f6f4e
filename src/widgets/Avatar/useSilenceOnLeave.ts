import { useEffect } from 'react';
import { AvatarVideoEvents, emit } from '../../app/events';
import { onlyNewest } from '../../app/latest';
import { useIsFocused } from '../../app/navigation';

/** Names no video: all stop. */
const stopVideos = () => emit(AvatarVideoEvents.PLAY, 'none');

const byNewest = onlyNewest();

/** For screens with avatars: nobody should hear a teacher whom another screen or tab covers. Before what starts a video. */
export const useSilenceOnLeave = () => {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    stopVideos();
    // A closed screen may learn of it after the one beneath has begun to play again.
    return byNewest(stopVideos);
  }, [isFocused]);
};

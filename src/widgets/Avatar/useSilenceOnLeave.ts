import { useCallback } from 'react';
import { AvatarVideoEvents, emit } from '../../app/events';
import { onlyNewest } from '../../app/latest';
import { useFocusEffect } from '../../app/navigation';

/** Names no video: all stop. */
const stopVideos = () => emit(AvatarVideoEvents.PLAY, 'none');

const byNewest = onlyNewest();

/** For screens with avatars: nobody should hear a teacher whom another screen or tab covers. */
export const useSilenceOnLeave = () =>
  useFocusEffect(
    useCallback(() => {
      stopVideos();
      // A closed screen may be told so after the one beneath has begun to play again.
      return byNewest(stopVideos);
    }, []),
  );

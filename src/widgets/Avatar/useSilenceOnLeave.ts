import { useCallback } from 'react';
import { AvatarVideoEvents, emit } from '../../app/events';
import { useFocusEffect } from '../../app/navigation';

/** Names no video: all stop. */
const stopVideos = () => emit(AvatarVideoEvents.PLAY, 'none');

/** For screens with avatars: nobody should hear a teacher whom another screen or tab covers. */
export const useSilenceOnLeave = () => useFocusEffect(useCallback(() => stopVideos, []));

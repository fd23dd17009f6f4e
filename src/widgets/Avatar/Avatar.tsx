import { mdiAccountCircle } from '@mdi/js';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon, Spinner } from '../../ui';
import { AROUND_VIDEO } from './ring';
import { VideoAvatar } from './VideoAvatar';

type AvatarProps = {
  /** Across the video; a photo is 10 larger. */
  size?: number;
  imageSrc?: string;
  videoSrc?: string;
  /** The teacher's id after the name of the place that shows him, by which `AvatarVideoEvents.PLAY` calls him. */
  avatarVideoId?: string;
};

/** The server's picture for those who have sent none. */
const isPlaceholder = (imageSrc: string) => imageSrc.includes('no_photo');

type PhotoProps = { imageSrc: string; size: number; onError: () => void };

const Photo = ({ imageSrc, size, onError }: PhotoProps) => {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <>
      <Image
        source={{ uri: imageSrc }}
        onLoad={() => setIsLoading(false)}
        onError={onError}
        style={StyleSheet.absoluteFill}
      />
      {isLoading && <Spinner size={size < 100 ? 'small' : 'large'} />}
    </>
  );
};

/** A teacher in a circle: his presentation video, else his photo, else a silhouette. */
export const Avatar = ({ size = 150, imageSrc = '', videoSrc, avatarVideoId = '' }: AvatarProps) => {
  const [hasPhotoFailed, setHasPhotoFailed] = useState(() => isPlaceholder(imageSrc));
  const [hasVideoFailed, setHasVideoFailed] = useState(false);
  const photoSrc = hasPhotoFailed ? '' : imageSrc;
  const outerSize = size + 2 * AROUND_VIDEO;
  const photoSize = size + AROUND_VIDEO;
  return (
    <View style={[styles.centred, { width: outerSize, height: outerSize }]}>
      {videoSrc && !hasVideoFailed ? (
        <VideoAvatar
          avatarVideoId={avatarVideoId}
          videoSrc={videoSrc}
          photoSrc={photoSrc}
          size={size}
          onMediaError={() => setHasVideoFailed(true)}
        />
      ) : (
        <View style={[styles.centred, styles.circle, { width: photoSize, height: photoSize }]}>
          {photoSrc ? (
            <Photo imageSrc={photoSrc} size={size} onError={() => setHasPhotoFailed(true)} />
          ) : (
            <Icon path={mdiAccountCircle} size={size - 5} color={Palette.Gray180(0.3)} />
          )}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  circle: { borderRadius: 999, overflow: 'hidden', backgroundColor: Palette.Gray240() },
});

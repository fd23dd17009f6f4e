import { lazy, Suspense } from 'react';
import type { VideoComponentProps } from './VideoComponent.types';

/** The video library starts with the first video. */
const PhonePlayer = lazy(() => import('./PhonePlayer'));

export const VideoComponent = (props: VideoComponentProps) => (
  <Suspense fallback={null}>
    <PhonePlayer {...props} />
  </Suspense>
);

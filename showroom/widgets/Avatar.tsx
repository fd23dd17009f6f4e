/*
 * Shows the avatar with a video, a photo or neither, mostly with media of a sandbox teacher.
 */
import { Avatar } from '../../src/widgets';
import type { States } from '../exhibit';
import { teacherNumber } from '../samples';

const { photoPathSquareLarge, presentationVimeoLink } = teacherNumber(4);

/**
 * The two videos carry different ids, "one" and "other". The failing one points to /none.mp4 and
 * has a photo beside it.
 */
export const states: States = {
  'a video': <Avatar size={170} videoSrc={presentationVimeoLink} imageSrc={photoPathSquareLarge} avatarVideoId="one" />,
  'another video': <Avatar size={170} videoSrc={teacherNumber(2).presentationVimeoLink} avatarVideoId="other" />,
  'a video that fails': <Avatar size={170} videoSrc="/none.mp4" imageSrc={photoPathSquareLarge} />,
  'a photo': <Avatar size={170} imageSrc={photoPathSquareLarge} />,
  'no photo': <Avatar size={170} />,
  small: <Avatar size={40} imageSrc={photoPathSquareLarge} />,
};

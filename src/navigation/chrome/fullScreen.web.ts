/** Older browsers of tablets know the whole-screen mode under names with a prefix only. */
type PrefixedDocument = {
  webkitFullscreenEnabled?: boolean;
  webkitFullscreenElement?: Element | null;
  webkitExitFullscreen?: () => void;
};
type PrefixedElement = { webkitRequestFullscreen?: () => void };

const page: Document & PrefixedDocument = document;
const root: HTMLElement & PrefixedElement = document.documentElement;
const CHANGES = ['fullscreenchange', 'webkitfullscreenchange'];

export const canBeFullScreen = () => Boolean(page.fullscreenEnabled || page.webkitFullscreenEnabled);

export const isFullScreen = () => Boolean(page.fullscreenElement ?? page.webkitFullscreenElement);

export const toggleFullScreen = async () => {
  try {
    if (isFullScreen()) await (page.exitFullscreen ?? page.webkitExitFullscreen)?.call(page);
    else await (root.requestFullscreen ?? root.webkitRequestFullscreen)?.call(root);
  } catch (error) {
    console.warn(error);
  }
};

export const onFullScreenChange = (onChange: () => void) => {
  for (const change of CHANGES) page.addEventListener(change, onChange);
  return () => {
    for (const change of CHANGES) page.removeEventListener(change, onChange);
  };
};

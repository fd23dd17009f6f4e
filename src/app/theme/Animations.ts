const gone = { opacity: 0, transform: [{ scale: 0.3 }] };
const here = { opacity: 1, transform: [{ scale: 1 }] };

/** Keyframes for the `animationName` of an animated view; who uses them chooses duration, delay and easing. */
export const Animations = {
  fadeIn: { from: { opacity: 0 }, to: { opacity: 1 } },
  zoomAndFadeIn: { from: gone, to: here },
  zoomAndFadeOut: { from: here, to: gone },
};

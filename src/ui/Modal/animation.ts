/** In milliseconds; screens that open as dialogs close in the same time. */
export const modalAnimationDuration = 200;

const away = { opacity: 0, transform: [{ translateY: 24 }] };
const here = { opacity: 1, transform: [{ translateY: 0 }] };

export const inAnimation = { from: away, to: here };
export const outAnimation = { from: here, to: away };

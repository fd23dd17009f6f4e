let hasMoved = false;

// Before the navigation hears of it. Older Safaris don't tell; they are the only browsers with this kind of event.
window.addEventListener(
  'popstate',
  (event) => {
    hasMoved = event.hasUAVisualTransition ?? 'GestureEvent' in window;
  },
  true,
);
// Whatever the app does after the next press is its own.
for (const press of ['pointerdown', 'keydown']) {
  window.addEventListener(
    press,
    () => {
      hasMoved = false;
    },
    true,
  );
}

/** Whether the browser has just slid the page aside by itself, as Safari does after a swipe. */
export const hasBrowserMovedPage = () => hasMoved;

let hasMoved = false;

// Captured, so that it is known before the navigation draws the page. Older Safaris slide pages aside, too, but don't say
// so: they are known by `GestureEvent`, which no other browser has.
window.addEventListener(
  'popstate',
  (event) => {
    hasMoved = event.hasUAVisualTransition ?? 'GestureEvent' in window;
  },
  true,
);
// Pages that a press opens or closes are moved by the app.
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

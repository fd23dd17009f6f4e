import { beforeEach, vi } from 'vitest';
import { setMotion } from './motion';

// The page frame that components find in the app: full height, no margins. Nothing new is covered against a second press,
// for which tests would wait; with motion it is.
document.documentElement.lang = 'ru';
const frame = document.createElement('style');
frame.textContent = `
html, body, #root { height: 100%; margin: 0 }
#root { display: flex; flex-direction: column }
@media (prefers-reduced-motion) { [data-cover] { display: none } }
`;
document.head.append(frame);

// A press on what still moves may miss it, the more so on a busy machine. Tests of a motion begin with `setMotion(true)`.
beforeEach(() => setMotion(false));

// A test that failed is tried again on the same page, wherever it left off.
beforeEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.clearAllMocks();
});

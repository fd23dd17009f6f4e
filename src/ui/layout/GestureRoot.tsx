/**
 * Hears the fingers for all drags within it. Stands once in the window of the app, and in each dialog, which is a window
 * of its own: within a page that scrolls, Android would give the finger to the page in the middle of a drag.
 */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';

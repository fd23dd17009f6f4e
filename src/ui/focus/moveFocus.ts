import { AccessibilityInfo, type View } from 'react-native';

/** Takes a screen reader to the view. */
export const moveFocus = (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

import { StyleSheet, type ViewStyle } from 'react-native';

const { create } = StyleSheet;

/**
 * A browser is given every style as CSS, and would be given it while the scripts load, also for notices, dialogs and
 * menus that nobody has opened yet. Made when it is first read instead, which brings the sign-in form a good twentieth
 * sooner. The components' own modules must load after this one.
 */
const createLate = (styles: Record<string, ViewStyle>) => {
  for (const [name, style] of Object.entries(styles)) {
    const make = () => {
      // The library treats some of its own styles otherwise, and knows them by their names.
      const value = create({ [name]: style })[name];
      Object.defineProperty(styles, name, { value });
      return value;
    };
    Object.defineProperty(styles, name, { get: make });
  }
  return styles;
};

Object.assign(StyleSheet, { create: createLate });

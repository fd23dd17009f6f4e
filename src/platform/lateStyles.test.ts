import { StyleSheet } from 'react-native';
import { expect, it } from 'vitest';
import './lateStyles';

const css = (): string => Reflect.get(StyleSheet, 'getSheet')().textContent;

it('makes the CSS of a style when it is first read', () => {
  // Named like the styles that the library's own fields start from: it puts them below all others.
  const styles = StyleSheet.create({ field$raw: { zIndex: 12345 }, unread: { zIndex: 54321 } });
  expect(css()).not.toContain('12345');
  expect(styles.field$raw).toEqual({ zIndex: 12345 });
  expect(css()).toMatch(/\.css-field-\w+{z-index:12345;}/);
  expect(css()).not.toContain('54321');
});

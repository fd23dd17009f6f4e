/*
 * Draws the rich text editor with bold text and a numbered list, inside a View that fixes its
 * height at 300.
 */
import { View } from 'react-native';
import { RichEditor } from '../../src/widgets/RichEditor';
import { nothing, type States } from '../exhibit';

export const size = { width: 390 };

const text = '<p><b>О себе.</b> Готовлю к экзаменам.</p><ol><li>знакомимся;</li><li>составляем план.</li></ol>';

export const states: States = {
  'with a text': (
    <View style={{ height: 300 }}>
      <RichEditor initialHtml={text} onChange={nothing} aria-label="О репетиторе" />
    </View>
  ),
};

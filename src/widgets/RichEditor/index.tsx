import { mdiFormatListBulleted, mdiFormatListNumbered } from '@mdi/js';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EnrichedTextInput, type EnrichedTextInputInstance } from 'react-native-enriched-html';
import { Palette, uiProperties } from '../../app/theme';
import { Icon, Touchable } from '../../ui';
import { toTextHtml } from './textHtml';
import { useField } from './useField';

export { toTextHtml };

type List = 'ordered' | 'bullet';

const RICH_EDITOR_TOOLBAR_OPTIONS: { list: List; label: string; icon: string }[] = [
  { list: 'ordered', label: 'Нумерованный список', icon: mdiFormatListNumbered },
  { list: 'bullet', label: 'Маркированный список', icon: mdiFormatListBulleted },
];

const Toolbar = ({ active, onToggle }: { active?: List; onToggle: (list: List) => void }) => (
  <View role="toolbar" style={styles.toolbar}>
    {RICH_EDITOR_TOOLBAR_OPTIONS.map(({ list, label, icon }) => (
      <Touchable
        key={list}
        aria-label={label}
        role="checkbox"
        aria-checked={list === active}
        onPress={() => onToggle(list)}
        style={[styles.button, list === active && styles.active]}
      >
        <Icon path={icon} color={list === active ? Palette.Primary() : Palette.SecondaryTextColor()} />
      </Touchable>
    ))}
  </View>
);

/** An iPhone takes anything of less than 13 characters for plain text, and would show its tags. */
const markAsHtml = (html: string) => html && `${html}<!--formatted-->`;

type RichEditorProps = {
  /** The text at first. Links, pictures and colours are left out of it, as of what is pasted. */
  initialHtml?: string;
  /** Hears of the whole text after each change: of `initialHtml` itself, while the text is still or again the same. */
  onChange: (html: string) => void;
  'aria-label'?: string;
};

/** The library words a text in its own way, often as soon as it has it. That is no change: only a person makes one. */
const useChanges = (initialHtml: string, onChange: (html: string) => void) => {
  const [given] = useState(() => ({ html: initialHtml, text: toTextHtml(initialHtml) }));
  const unchanged = useRef(given.text);
  const isTouched = useRef(false);
  return {
    text: given.text,
    touch: () => {
      isTouched.current = true;
    },
    report: (html: string) => {
      const text = toTextHtml(html);
      if (!isTouched.current) unchanged.current = text;
      onChange(text === unchanged.current ? given.html : text);
    },
  };
};

const EditorWithToolbar = ({ initialHtml = '', onChange, 'aria-label': label }: RichEditorProps) => {
  const editor = useRef<EnrichedTextInputInstance>(null);
  const { text, touch, report } = useChanges(initialHtml, onChange);
  const [defaultValue] = useState(() => markAsHtml(text));
  const [active, setActive] = useState<List>();
  const area = useField(label);
  const toggle = (list: List) => {
    touch();
    if (list === 'ordered') editor.current?.toggleOrderedList();
    else editor.current?.toggleUnorderedList();
  };
  return (
    <View style={styles.editor}>
      <Toolbar active={active} onToggle={toggle} />
      <View ref={area} style={styles.area}>
        <EnrichedTextInput
          ref={editor}
          aria-label={label}
          defaultValue={defaultValue}
          onFocus={touch}
          onChangeHtml={({ nativeEvent }) => report(nativeEvent.value)}
          onChangeState={({ nativeEvent: { orderedList, unorderedList } }) =>
            setActive(orderedList.isActive ? 'ordered' : unorderedList.isActive ? 'bullet' : undefined)
          }
          htmlStyle={listLook}
          style={styles.text}
        />
      </View>
    </View>
  );
};

/** Text with lists; bold or headings of older texts stay. Its library is heavy: only lazily loaded screens may have it. */
export const RichEditor = (props: RichEditorProps) => {
  // On the page the library throws an editor away whose effects don't run within a millisecond of its first drawing, and
  // then fails on it. What a layout effect asks for is drawn with its effects at once, however busy the page is.
  const [isPlaced, setIsPlaced] = useState(false);
  useLayoutEffect(() => setIsPlaced(true), []);
  return isPlaced && <EditorWithToolbar {...props} />;
};

const listLook = { ul: { bulletSize: 6, bulletColor: Palette.SecondaryTextColor() } };

const border = { borderWidth: 1, borderColor: Palette.Gray240() };

const styles = StyleSheet.create({
  // On a phone held sideways, the keyboard leaves room for either the text or what stands below it.
  editor: { flex: 1, minHeight: 142 },
  toolbar: { flexDirection: 'row', alignItems: 'center', height: 42, ...border, borderBottomWidth: 0 },
  button: { width: 42, height: 40, alignItems: 'center', justifyContent: 'center' },
  active: { backgroundColor: Palette.Gray240(0.5) },
  area: { flex: 1, ...border },
  text: {
    flex: 1,
    padding: 15,
    fontSize: uiProperties.defaultFontSize,
    lineHeight: 25,
    color: Palette.PrimaryTextColor(),
    ...uiProperties.fontStyle.regular,
  },
});

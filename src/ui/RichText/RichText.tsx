import { createContext, use } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Palette } from '../../app/theme';
import { drawnFont, Text } from '../Text';
import { OrderedListRenderer, UnorderedListRenderer } from './lists';
import { parseRichText, type RichElement, type RichNode, toParagraphs } from './parse';

type RichTextProps = {
  /** Of a person or a server: whatever it holds, only text with a few kinds of emphasis and lists is drawn. */
  html: string;
  style?: TextStyle;
  /** Takes the address of a pressed link, as it was written. Without it links are plain text. */
  onPressLink?: (address: string) => void;
};

const bold = drawnFont('bold');
const underlined: TextStyle = { textDecorationLine: 'underline' };
const struckOut: TextStyle = { textDecorationLine: 'line-through' };
const italic: TextStyle = { fontStyle: 'italic' };

const looks: { [name in string]?: TextStyle } = {
  b: bold,
  strong: bold,
  i: italic,
  em: italic,
  u: underlined,
  ins: underlined,
  s: struckOut,
  strike: struckOut,
  del: struckOut,
  h1: { ...bold, fontSize: 24, lineHeight: 32 },
  h2: { ...bold, fontSize: 22, lineHeight: 30 },
  h3: { ...bold, fontSize: 20, lineHeight: 28 },
  h4: bold,
  h5: bold,
  h6: bold,
};

const linkLook: TextStyle = { ...underlined, color: Palette.Primary() };

const PressLink = createContext<RichTextProps['onPressLink']>(undefined);

type DrawnProps = { nodes: RichNode[]; look: StyleProp<TextStyle> };

/* Nodes never move within a text: their place is their key. */

const Fragments = ({ nodes, look }: DrawnProps) => {
  const pressLink = use(PressLink);
  return nodes.map((node, index) => {
    if (typeof node === 'string') return node;
    const { name, children, href } = node;
    const isLink = href !== undefined && pressLink !== undefined;
    const own = [look, isLink ? linkLook : looks[name]];
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: see above
      <Text key={index} style={own} onPress={isLink ? () => pressLink(href) : undefined}>
        <Fragments nodes={children} look={own} />
      </Text>
    );
  });
};

const Blocks = ({ nodes, look }: DrawnProps) =>
  toParagraphs(nodes).map((paragraph, index) =>
    Array.isArray(paragraph) ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: see above
      <Text key={index} style={look}>
        <Fragments nodes={paragraph} look={look} />
      </Text>
    ) : (
      // biome-ignore lint/suspicious/noArrayIndexKey: see above
      <Block key={index} element={paragraph} look={look} />
    ),
  );

const Block = ({ element: { name, children }, look }: { element: RichElement; look: StyleProp<TextStyle> }) => {
  const renderItem = (nodes: RichNode[]) => <Blocks nodes={nodes} look={look} />;
  if (name === 'ol') return <OrderedListRenderer items={children} renderItem={renderItem} />;
  if (name === 'ul') return <UnorderedListRenderer items={children} renderItem={renderItem} />;
  return (
    <View style={name === 'blockquote' && styles.quote}>
      <Blocks nodes={children} look={[look, looks[name]]} />
    </View>
  );
};

/** Formatted text out of HTML, the same on phones and in browsers. */
export const RichText = ({ html, style, onPressLink }: RichTextProps) => (
  <PressLink value={onPressLink}>
    <View style={styles.column}>
      <Blocks nodes={parseRichText(html)} look={[styles.text, style]} />
    </View>
  </PressLink>
);

const styles = StyleSheet.create({
  // That of the first line beside the dot of a list.
  text: { lineHeight: 25 },
  column: { gap: 10 },
  quote: { paddingLeft: 15 },
});

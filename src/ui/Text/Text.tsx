import { cloneElement, createContext, isValidElement, type ReactElement, type ReactNode, use } from 'react';
import {
  Text as PlatformText,
  type TextProps as PlatformTextProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { type FontStyleName, Palette, uiProperties } from '../../app/theme';
import { TouchableText } from '../Touchable';
import { drawnFont } from './drawnFont';

export type TextProps = PlatformTextProps & {
  appearance?: 'primary' | 'secondary' | 'header' | 'paragraph';
  fontStyle?: FontStyleName;
  fontSize?: number;
  lineHeight?: number;
  textAlign?: TextStyle['textAlign'];
  color?: string;
  /** Of a text with the role "heading". Only the page's own title is of level one, and the frame around screens shows it. */
  headingLevel?: 1 | 2 | 3;
};

const styles = StyleSheet.create({
  family: drawnFont('regular'),
  base: { fontSize: uiProperties.defaultFontSize, color: Palette.PrimaryTextColor() },
  primary: { color: Palette.PrimaryTextColor() },
  secondary: { color: Palette.SecondaryTextColor() },
  header: {
    color: Palette.PrimaryTextColor(),
    fontSize: uiProperties.headerFontSize,
    marginBottom: uiProperties.headerMarginBottom,
    ...drawnFont('bold'),
  },
  paragraph: {
    color: Palette.SecondaryTextColor(),
    fontSize: uiProperties.paragraphFontSize,
    marginBottom: uiProperties.paragraphMarginBottom,
    lineHeight: uiProperties.paragraphLineHeight,
  },
});

const givenStyle = ({ fontSize, lineHeight, textAlign, fontStyle, color }: TextProps) => {
  const given: TextStyle = {};
  if (fontSize) given.fontSize = fontSize;
  if (lineHeight) given.lineHeight = lineHeight;
  if (textAlign) given.textAlign = textAlign;
  if (fontStyle) Object.assign(given, drawnFont(fontStyle));
  if (color) given.color = color;
  return given;
};

const isText = (node: ReactNode): node is ReactElement<TextProps> => isValidElement(node) && node.type === Text;

/**
 * A sole nested `Text` takes the outer style, so that a button or a header can colour the text it is given. Among
 * several children a nested `Text` keeps its own look.
 */
const content = (children: ReactNode, style: StyleProp<TextStyle>): ReactNode => {
  if (!children) return undefined;
  if (!isText(children)) return children;
  const inner = children.props.children;
  const isPlain = typeof inner === 'string' || typeof inner === 'number';
  return isPlain && inner ? cloneElement(children, { style: [style, children.props.style] }) : content(inner, style);
};

/** A fragment inside of a text inherits the font of the text around it. */
const InsideText = createContext(false);

export const Text = (given: TextProps) => {
  const {
    appearance,
    fontStyle,
    fontSize,
    lineHeight,
    textAlign,
    color,
    headingLevel = 2,
    style,
    children,
    ...rest
  } = given;
  const own = [styles.base, appearance && styles[appearance], givenStyle(given), style];
  const isFragment = use(InsideText);
  const drawn = content(children, own);
  const props = {
    ...rest,
    ...(rest.role === 'heading' && { 'aria-level': headingLevel }),
    style: isFragment ? own : [styles.family, own],
    children: typeof drawn === 'object' ? <InsideText value={true}>{drawn}</InsideText> : drawn,
  };
  // A button would stand in a sentence as one block; a link breaks over lines with it.
  return rest.onPress ? (
    <TouchableText role={isFragment ? 'link' : 'button'} {...props} />
  ) : (
    <PlatformText {...props} />
  );
};

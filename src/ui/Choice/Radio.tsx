/*
 * Puts a round mark with a dot beside a text and makes the row one radio.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { TextOrNode } from '../Text';
import { type ChoiceProps, ChoiceRow, type ChoiceRowProps } from './ChoiceRow';
import { Mark } from './Mark';

/**
 * The ref goes on to the row, not to the mark.
 */
export type RadioProps = ChoiceProps & Pick<ChoiceRowProps, 'leadsOn' | 'ref'> & { circleStyle?: StyleProp<ViewStyle> };

const dot = <View style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: Palette.Primary() }} />;

/**
 * The radius of 14 is half the mark's width of 28, which makes the frame a circle.
 */
export const Radio = ({ circleStyle, textStyle, children, ...props }: RadioProps) => (
  <ChoiceRow {...props} role="radio">
    <Mark checked={props.checked} borderRadius={14} style={circleStyle}>
      {dot}
    </Mark>
    <TextOrNode style={[styles.text, textStyle]}>{children}</TextOrNode>
  </ChoiceRow>
);

const styles = StyleSheet.create({ text: { flexShrink: 1 } });

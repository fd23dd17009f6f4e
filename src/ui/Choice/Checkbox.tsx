/*
 * Puts a square mark with a tick beside a text and makes the whole row one checkbox. It holds no
 * state: the owner changes the checked prop in answer to a press.
 */
import { mdiCheckBold } from '@mdi/js';
import { type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { Icon } from '../Icon';
import { TextOrNode } from '../Text';
import { type ChoiceProps, ChoiceRow } from './ChoiceRow';
import { Mark } from './Mark';

export type CheckboxProps = ChoiceProps & { boxStyle?: StyleProp<ViewStyle>; onLayout?: ViewProps['onLayout'] };

/**
 * One shared element, so that the memoised Mark gets the same child at each render.
 */
const tick = <Icon path={mdiCheckBold} size={17} color={Palette.Primary()} />;

/** The square alone, for rows that are pressed as a whole. */
export const CheckboxMark = ({ checked, boxStyle }: Pick<CheckboxProps, 'checked' | 'boxStyle'>) => (
  <Mark checked={checked} borderRadius={uiProperties.roundness.formItem} style={boxStyle}>
    {tick}
  </Mark>
);

/**
 * A string loses the spaces at its ends, so " Очно " shows as "Очно"; other children pass
 * unchanged.
 */
export const Checkbox = ({ boxStyle, textStyle, children, ...props }: CheckboxProps) => (
  <ChoiceRow {...props} role="checkbox">
    <CheckboxMark checked={props.checked} boxStyle={boxStyle} />
    <TextOrNode style={[styles.text, textStyle]}>
      {typeof children === 'string' ? children.trim() : children}
    </TextOrNode>
  </ChoiceRow>
);

const styles = StyleSheet.create({ text: { flex: 1 } });

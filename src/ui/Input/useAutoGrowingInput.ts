import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

type Growth = {
  autoGrow?: boolean;
  maxGrowHeight?: number;
  inputStyle?: StyleProp<TextStyle>;
  boxStyle?: StyleProp<ViewStyle>;
};

/** Styles of the frame and the text input. With `autoGrow` a given height is the least one, and the content adds to it. */
export const useAutoGrowingInput = ({ autoGrow, maxGrowHeight, inputStyle, boxStyle }: Growth) => {
  const box: ViewStyle = StyleSheet.flatten([boxStyle, inputStyle]) ?? {};
  if (!autoGrow) return { boxStyle: box, inputStyle };
  const { height, ...growing } = box;
  const { height: _height, ...input } = StyleSheet.flatten(inputStyle) ?? {};
  return {
    boxStyle: { ...growing, minHeight: height ?? growing.minHeight, maxHeight: maxGrowHeight },
    inputStyle: { ...input, maxHeight: maxGrowHeight },
  };
};

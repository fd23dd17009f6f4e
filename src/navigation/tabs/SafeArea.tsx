import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Keeps clear of the phone's bars and rounded corners. */
export const SafeArea = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => {
  const { top, right, bottom, left } = useSafeAreaInsets();
  return (
    <View style={[{ flex: 1, paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left }, style]}>
      {children}
    </View>
  );
};

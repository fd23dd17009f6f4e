import type { ParamListBase, StackNavigationState } from '@react-navigation/native';

/** Phones have no history beside the stack. */
export const goBackInHistory = (_stack: StackNavigationState<ParamListBase>, goBack: () => void) => goBack();

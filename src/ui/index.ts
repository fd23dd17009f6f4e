export { Box } from './Box';
export { Button } from './Button';
export { FormFieldInvalidMessage, Label } from './FormField';
export { Icon } from './Icon';
export { AnimatedView, usePresence } from './motion';
export { MediaQueryContext, MediaQueryContextProvider, useMediaQuery } from './responsive';
export { Spinner } from './Spinner';
export { Text } from './Text';
export { Touchable } from './Touchable';

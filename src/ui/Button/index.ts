export { Button, type ButtonProps } from './Button';
export { LightButtonWithIcon } from './LightButtonWithIcon';

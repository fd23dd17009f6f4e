export { Checkbox, CheckboxMark, type CheckboxProps } from './Checkbox';
export { CheckboxButton, type CheckboxButtonProps } from './CheckboxButton';
export { Radio, type RadioProps } from './Radio';
export { Switch, type SwitchProps } from './Switch';

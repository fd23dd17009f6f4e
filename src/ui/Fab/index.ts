export { scrollsUnderFab } from './corners';
export { FaButton, type FaButtonProps } from './FaButton';
export { Fab, type FabProps } from './Fab';
export { FabIcon } from './FabIcon';
export { FabMenu, type FabMenuProps } from './FabMenu';
export { TextFab } from './TextFab';

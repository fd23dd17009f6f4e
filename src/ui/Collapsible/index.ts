export { Collapsible } from './Collapsible';
export { CollapsibleHeader } from './CollapsibleHeader';
export { type CollapsibleListHandle, CollapsibleListScrollView } from './CollapsibleListScrollView';

export { modalAnimationDuration } from './animation';
export { KeyboardAvoidingView } from './KeyboardAvoidingView';
export { Modal, type ModalProps } from './Modal';
export { ModalBody, type ModalBodyProps } from './ModalBody';
export { ModalLayer } from './ModalLayer';
export { IsPageOnTop } from './pageOnTop';

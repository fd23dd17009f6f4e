export { AttachmentItem } from './AttachmentItem';

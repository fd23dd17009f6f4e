export { useClientOrderEditor } from './clientOrderEditor';
export { ClientOrderEditorFields } from './fields';
export { getClientOrderEditorFieldValidity } from './fieldValidity';

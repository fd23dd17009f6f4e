export { ClientOrderEditorFields } from './fields';
export { getClientOrderEditorFieldValidity } from './fieldValidity';

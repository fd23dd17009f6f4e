export { useClientOrderEditor } from './clientOrderEditor';
export { ClientOrderEditorFields } from './fields';
export {
  getClientOrderEditorFieldsFieldButtonText,
  getClientOrderEditorFieldsFieldHeading,
  getClientOrderEditorFieldsFieldText,
} from './fieldTexts';
export { getClientOrderEditorFieldValidity } from './fieldValidity';

export { UseClientOrderEditorReducerActionType } from './actions';
export { useClientOrderEditor } from './clientOrderEditor';
export { ClientOrderEditorFields } from './fields';
export {
  getClientOrderEditorFieldsFieldButtonText,
  getClientOrderEditorFieldsFieldHeading,
  getClientOrderEditorFieldsFieldText,
} from './fieldTexts';
export { getClientOrderEditorFieldValidity, isTypedTextChosen } from './fieldValidity';
export { useClientOrderEditorReducer } from './reducer';
export {
  getClientOrderEditorAllFieldsRoadmap,
  getClientOrderEditorFieldsRoadmap,
  getOrderEditorIsLastField,
  getOrderEditorIsNextField,
  getOrderEditorIsPrevField,
} from './roadmap';
export { isOrderLoaded, type LoadedEditorState, USE_CLIENT_ORDER_EDITOR_INITIAL_STATE } from './state';

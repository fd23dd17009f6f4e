/** Only a browser asks before it closes a page. "Выход" asks everywhere. */
export { noteUnsavedWork as askBeforeClosing } from './unsavedWork';

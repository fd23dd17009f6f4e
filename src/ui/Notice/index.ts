export { Notice } from './Notice';
export { NoticeDanger, NoticeInfo, NoticeSuccess, NoticeWarning } from './readyMade';

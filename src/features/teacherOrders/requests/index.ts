export { useTeacherRequests } from './requests';
export { selectRequestsFilter, selectTeacherRequest, selectTeacherRequestsList } from './selectors';

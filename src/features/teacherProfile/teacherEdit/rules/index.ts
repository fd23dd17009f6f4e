/** What the editors of the profile hold true of its lists and entries. */
export { getAddressString, getStationsString } from './addresses';
export { type Draft, getMinId, getUpdatedList, isItemInList, toggleItemInList } from './lists';
export {
  certificateValidity,
  educationValidity,
  getCertificateValidity,
  getEducationValidity,
  getStatusValidity,
  getSubjectValidity,
  getTeachingPlaceValidity,
  hasMetroWithoutTimes,
  statusValidity,
  subjectValidity,
  teachingPlaceValidity,
} from './validity';

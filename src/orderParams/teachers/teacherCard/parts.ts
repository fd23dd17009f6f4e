/*
 * Builds the nested parts of a card from the matching parts of a teacher's record. Each builder
 * copies named fields only, so whatever else the server sends stays out of the card. Optional
 * texts and lists pass through the helpers that put null for a missing value, while required
 * fields are taken as they come.
 */
import type { NamedItem } from '../../../api/records/reference';
import type {
  Certificate,
  ClientReviewData,
  StationInRange,
  TeacherEducation,
  TeachingPlace,
  TeachingSubject,
} from '../../../api/records/teacherSearch';
import { buildOrFallBack } from '../../tools/failure';
import { keptList, keptNumber, keptText } from './kept';

const getNamedItem = ({ id, name }: NamedItem): NamedItem => ({ id, name });

export const getCertificate = ({ id, name, imageUrl }: Certificate) => ({ id, name, imageUrl });

/**
 * An education without an institution is still shown, with null for its name.
 */
export const getEducation = (education: TeacherEducation) => ({
  id: education.id,
  isVerified: education.isVerified,
  institutionName: education.institution?.name ?? null,
  institutionDivisionName: keptText(education.institutionDivision?.name),
  speciality: keptText(education.speciality),
});

export const getReview = ({ id, date, clientName, review, grade, response, responseDate }: ClientReviewData) => ({
  id,
  date,
  clientName,
  review,
  grade,
  response: keptText(response),
  responseDate: keptText(responseDate),
});

/**
 * A station without details stays in the list and merely lacks its colour.
 */
const getStation = ({ id, name, station }: StationInRange) => ({
  id,
  name,
  metroLineColor: keptText(station?.metroLineColor),
});

const getAddress = ({ block, building, city, number, street }: TeachingPlace['fullAddress']) => ({
  block: keptText(block),
  building: keptText(building),
  city: keptText(city),
  number: keptText(number),
  street: keptText(street),
});

const getTeachingPlace = (place: TeachingPlace) => ({
  id: place.id,
  stationsInRange: keptList(place.stationsInRange, getStation),
  isLessonsConducted: place.isLessonsConducted,
  awayConditions: place.awayConditions,
  awayConditionsTime: keptNumber(place.awayConditionsTime),
  address: place.fullAddress ? getAddress(place.fullAddress) : null,
});

/**
 * One unreadable place empties the whole list. The failure ends here, so the rest of the teacher's
 * card survives it.
 */
export const getTeacherCardDataTeachingPlaces = (teachingPlaces: readonly TeachingPlace[]) =>
  buildOrFallBack(() => teachingPlaces.map(getTeachingPlace), []);

/**
 * The flag has two defaults: without a second argument the comments are kept, but an options
 * object that leaves the flag out, such as `{}`, drops them. `subject` is read unchecked, so an
 * entry without it throws.
 */
export const getTeacherCardDataTeachingSubject = (
  teachingSubject: TeachingSubject,
  { withPureComments = false }: { withPureComments?: boolean } = { withPureComments: true },
) => ({
  id: teachingSubject.id,
  subjectId: teachingSubject.subject.id,
  subjectName: teachingSubject.subject.name,
  categoriesString: teachingSubject.categoriesString,
  pureComments: withPureComments ? teachingSubject.pureComments : null,
  additions: keptList(teachingSubject.additions, getNamedItem),
  divisions: keptList(teachingSubject.divisions, getNamedItem),
  price: teachingSubject.price,
  priceRemote: teachingSubject.priceRemote,
  priceExternal: teachingSubject.priceExternal,
  comments: teachingSubject.comments,
});

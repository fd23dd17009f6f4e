/*
 * Builds the calls by which teachers edit their profile, upload files for it, have documents
 * verified, read their rating and handle reviews. Plain functions return the raw result of
 * requestNew, and the MW constants wrap them to throw with a message on failure;
 * teacherProfileStatus has no such wrapper. Uploads pass the file apart from the other fields,
 * which go in the body. Edits are whole-profile saves, so a caller loads the profile with
 * getTeacherEditInfoMW, changes it and sends all of it to saveTeacherInfoMW.
 */
import { quietly } from '../app/quietly';
import type {
  ApiEnvelope,
  Certificate,
  CropParams,
  EditableTeacher,
  ProfileStatus,
  ReviewResponse,
  TaughtSubject,
  TeacherChangesVerdict,
  TeacherEditInfo,
  TeacherRatingData,
  TeachingSubject,
  VerifyingDocumentType,
} from './records';
import { type FileToSend, type RequestSettings, requestNew } from './request';
import { doneOrThrow, listOrThrow, parsedOrThrow, withoutReply, withStatus } from './wrapper';

export { EntityChangesState, TeacherProfileStatusAlertLevel, VerifyingDocumentType } from './records';

/* The profile as its teacher edits it */

export const getTeacherEditInfo = () => requestNew<TeacherEditInfo>({ url: '/api/teacher/edit/info' });

/**
 * A reply that parses but holds no teacher counts as a failure, so callers can rely on the field.
 */
export const getTeacherEditInfoMW = parsedOrThrow(
  getTeacherEditInfo,
  'Ошибка при запросе информации репетитора для редактирования',
  ({ teacher }) => !!teacher,
);

/** What can be chosen of a subject needn't be sent back. */
type SentTeacher = Omit<EditableTeacher, 'teachingSubjects'> & { teachingSubjects: TeachingSubject[] };

/**
 * The body is the full profile, not a set of changes, so start from a loaded one. The reply's
 * envelope carries a verdict whose validationResult tells which groups of fields are incomplete.
 */
export const saveTeacherInfo = (teacher: SentTeacher) =>
  requestNew<ApiEnvelope<TeacherChangesVerdict>>({ url: '/api/teacher/edit', method: 'POST', body: teacher });

export const saveTeacherInfoMW = parsedOrThrow(saveTeacherInfo, 'Ошибка при сохранении анкеты репетитора');

type Upload = { file: FileToSend; onProgress?: (percent: number) => void };
type Changed<Item> = { changedObject: Item };
/**
 * Shared check for the picture uploads: a reply without the changed object fails, even if the
 * request itself went through.
 */
const hasChanged = ({ changedObject }: Changed<object>) => !!changedObject;

/** The picture with its two crops: for the profile's card and for the round portrait. */
export const uploadAvatar = ({ file, onProgress, ...crops }: Upload & { rect?: CropParams; square?: CropParams }) =>
  requestNew<Changed<EditableTeacher>>({
    url: '/api/teacher/edit/photo',
    method: 'POST',
    file,
    fileFieldName: 'file',
    body: crops,
    onProgress,
  });

/**
 * File and progress callback are taken out first, so the rest, rect and square, is exactly what
 * the body holds. Both crops are optional.
 */
export const uploadAvatarMW = parsedOrThrow(uploadAvatar, 'Ошибка при загрузке фотографии репетитора', hasChanged);

export const uploadTeacherCertificate = ({
  file,
  onProgress,
  ...certificate
}: Upload & { name: string; rect: CropParams }) =>
  requestNew<Changed<Certificate>>({
    url: '/api/teacher/edit/certificate',
    method: 'POST',
    file,
    fileFieldName: 'file',
    body: certificate,
    onProgress,
  });

export const uploadTeacherCertificateMW = parsedOrThrow(
  uploadTeacherCertificate,
  'Ошибка при загрузке сертификата репетитора',
  hasChanged,
);

/**
 * Goes under the field name videoPresentation, whereas the other uploads use file, and it sends no
 * body fields. The reply is untyped, so the new link has to be read from the profile.
 */
export const uploadVideoPresentation = ({ file, onProgress }: Upload) =>
  requestNew({
    url: '/api/teacher/uploadVideoPresentation',
    method: 'POST',
    file,
    fileFieldName: 'videoPresentation',
    onProgress,
  });

export const uploadVideoPresentationMW = doneOrThrow(
  uploadVideoPresentation,
  'При загрузке видеопрезентации произошла ошибка.',
);

/* What the service thinks of it */

type VerifyingDocument = { file: FileToSend; data: { type: VerifyingDocumentType; educationId?: number | null } };

/**
 * The typeof test leaves educationId out of the body when it is null or undefined, yet would still
 * send 0. So { type, educationId: null } goes out as { type }, and an educationId of 202 is sent
 * along.
 */
export const verifyDocument = ({ file, data: { type, educationId } }: VerifyingDocument) =>
  requestNew({
    url: '/api/teacher/verify/document',
    method: 'POST',
    file,
    fileFieldName: 'file',
    body: typeof educationId === 'number' ? { type, educationId } : { type },
  });

export const verifyDocumentMW = doneOrThrow(verifyDocument, 'Произошла ошибка при загрузке документа для верификации');

/**
 * Runs inside quietly and has no MW form, so callers get the raw result and parse it themselves.
 */
export const teacherProfileStatus = () =>
  quietly(() => requestNew<ProfileStatus>({ url: '/api/teacher/profile/status' }));

export const teacherRating = () => requestNew<TeacherRatingData>({ url: '/api/teacher/rating' });

/**
 * The rating is explained by its components, so a reply without them is refused; an empty list
 * still passes.
 */
export const teacherRatingMW = parsedOrThrow(
  teacherRating,
  'Ошибка при запросе рейтинга',
  ({ components }) => !!components,
);

/* Reviews */

export const saveReviewResponse = ({ reviewId, text }: ReviewResponse) =>
  requestNew({ url: '/api/teacher/review/response', method: 'POST', body: { reviewId, text } });

export const saveReviewResponseMW = withoutReply(
  doneOrThrow(saveReviewResponse, 'Произошла ошибка при сохранении ответа на отзыв'),
);

/** Asks the client of an order to review the teacher. */
export const reviewRequest = ({ orderId, message = '' }: { orderId: number; message?: string }) =>
  requestNew<ApiEnvelope>({ url: '/api/teacher/reviewRequest', method: 'POST', body: { orderId, message } });

/**
 * When the caller gives no message, the request still carries the field, as an empty string.
 */
export const reviewRequestMW = parsedOrThrow(reviewRequest, 'Ошибка при запросе отзыва');

/* Subjects */

export const getTeacherTeachingSubjects = (requestSettings?: RequestSettings) =>
  requestNew<TaughtSubject[]>({ url: '/api/teacher/teachingSubjects', requestSettings });

/**
 * The one argument is the request settings, not a filter; it may be left out.
 */
export const getTeacherTeachingSubjectsMW = listOrThrow(
  getTeacherTeachingSubjects,
  withStatus('Произошла ошибка при загрузке уроков репетитора.'),
);

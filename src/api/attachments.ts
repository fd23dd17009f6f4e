import { apiVersion, HOST, isOurServer, version } from '../app/config';
import { watchSession } from '../app/latest';
import { type FileToSend, type RequestResult, requestNew } from './request';
import { asFailureOf, takeBackFailure } from './request/failedPress';
import { isRefusal } from './request/result';
import { doneOrThrow } from './wrapper';

type Uploads = { lessonId: number; attachments: FileToSend[] };

const uploadAttachment = (lessonId: number, attachment: FileToSend) =>
  requestNew({
    url: `/api/teacher/lessons/attachment?lessonId=${lessonId}`,
    method: 'POST',
    file: attachment,
    fileFieldName: 'file',
  });

/** One after another: a file whose upload the server refuses does not stop those behind it. */
export const uploadAttachments = async ({ lessonId, attachments }: Uploads) => {
  const results: RequestResult[] = [];
  for (const attachment of attachments) results.push(await uploadAttachment(lessonId, attachment));
  return results;
};

/** All at once; a file that could not be sent leaves its place empty. */
export const uploadHometaskAttachments = ({ lessonId, attachments }: Uploads) =>
  Promise.all(
    attachments.map((attachment) =>
      uploadAttachment(lessonId, attachment).catch((error: unknown) => {
        console.error('Не удалось отправить вложение', error);
        return undefined;
      }),
    ),
  );

export const uploadHometaskAttachmentsMW = async (requestParams: Uploads) => {
  if (requestParams.attachments.length === 0) return undefined;
  const isSameSession = watchSession();
  takeBackFailure(uploadAttachments);
  const response = await uploadAttachments(requestParams);
  const refused = response.find((result) => !result.ok || isRefusal(result.json()));
  if (!refused) return response.map((result) => result.json());
  throw asFailureOf(
    { call: uploadAttachments, result: refused, isSameSession },
    new Error('Произошла ошибка при загрузке вложений для ДЗ', { cause: { requestParams, response } }),
  );
};

export const deleteLessonAttachment = ({ id }: { id: number }) =>
  requestNew({ url: `/api/teacher/lessons/attachment/${id}`, method: 'DELETE' });

export const deleteLessonAttachmentMW = doneOrThrow(deleteLessonAttachment, 'Ошибка при удалении вложения к ДЗ');

/** Where a file lies: an address of its own, or a path on the cabinet's server. */
export const getAttachmentScr = (url: string) => (url.includes(':/') ? url : HOST + url);

/** A file may lie on any server. */
export const getAttachmentHeaders = (address: string, token: string): Record<string, string> => {
  if (!isOurServer(address)) return {};
  return { 'x-auth-token': token, 'x-app-version': apiVersion, 'x-mobile-app-version': version };
};

import { Platform } from 'react-native';
import { createForm } from '../../platform/form';
import type { FileToSend, RequestOptions } from './types';

const appendFile = (form: FormData, fieldName: string, { file }: FileToSend) => {
  if (Platform.OS === 'web') {
    form.append(fieldName, file as File);
    return;
  }
  const { name, mime, path } = file as { name?: string; mime?: string; path?: string };
  // The phones' form takes a record that says where the file lies.
  if (name && mime && path) form.append(fieldName, { name, type: mime, uri: path } as unknown as Blob);
};

const fieldText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : JSON.stringify(value);

const toForm = (file: FileToSend, fieldName: string, fields: object) => {
  const form = createForm();
  appendFile(form, fieldName, file);
  for (const [name, value] of Object.entries(fields)) {
    if (value !== undefined) form.append(name, fieldText(value));
  }
  return form;
};

/** The same form for phones that send a file without reading it first. */
export const toUpload = ({ file, fileFieldName: fieldName = '', body }: RequestOptions) => {
  if (Platform.OS === 'web' || !file || !('path' in file.file)) return undefined;
  const { name, mime, path } = file.file;
  if (!name || !mime || !path) return undefined;
  const fields = Object.entries(body ?? {}).filter(([, value]) => value !== undefined);
  return {
    name,
    path,
    mime,
    fieldName,
    fields: Object.fromEntries(fields.map(([field, value]) => [field, fieldText(value)])),
  };
};

/** What is sent, and the content type that the HTTP client cannot know by itself. */
export const toBody = ({ method = 'GET', body, file, fileFieldName = '' }: RequestOptions) => {
  if (file) return { content: toForm(file, fileFieldName, body ?? {}) };
  if (method === 'GET' || !body) return { content: null };
  return { content: JSON.stringify(body), contentType: 'application/json' };
};

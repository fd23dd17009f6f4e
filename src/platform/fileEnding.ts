/** Types whose second half is not the ending of their files. */
const ENDINGS: Readonly<Record<string, string>> = {
  'application/msword': 'doc',
  'application/vnd.ms-excel': 'xls',
  'application/vnd.ms-powerpoint': 'ppt',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation': 'pptx',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': 'xlsx',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
  'audio/mpeg': 'mp3',
  'image/svg+xml': 'svg',
  'text/plain': 'txt',
  'video/quicktime': 'mov',
};

/** By its ending a phone knows what opens a file. A name is foreign text: nothing else of it may get into a path. */
export const getFileEnding = (name: string, mimeType: string) => {
  const ending = /\.([\p{L}\d]+)\s*$/u.exec(name)?.[1];
  return ending ?? ENDINGS[mimeType] ?? /\/([a-z\d]+)$/.exec(mimeType)?.[1] ?? '';
};

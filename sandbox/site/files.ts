import { Missing } from '../replies';
import type { World } from '../world';

type Shelf = 'pictures' | 'files' | 'videos';

/** Keeps an uploaded file and gives the path that it is served under. Only signed-in people can read "files". */
export const keepFile = (world: World, shelf: Shelf, file: File) => {
  const extension = /\.\w+$/.exec(file.name)?.[0] ?? '';
  const path = `/sandbox/${shelf}/${world.newId()}${extension}`;
  world.files.set(path, file);
  return path;
};

/** Video players ask for parts of a file. */
export const serve = async (content: Blob, headers: Headers) => {
  const range = /^bytes=(\d+)-(\d*)$/.exec(headers.get('range') ?? '');
  const type = { 'content-type': content.type, 'accept-ranges': 'bytes' };
  if (!range) return new Response(content, { headers: type });
  const from = Number(range[1]);
  const last = Math.min(range[2] ? Number(range[2]) : content.size - 1, content.size - 1);
  if (from > last) return new Response(null, { status: 416, headers: { 'content-range': `bytes */${content.size}` } });
  return new Response(content.slice(from, last + 1, content.type), {
    status: 206,
    headers: { ...type, 'content-range': `bytes ${from}-${last}/${content.size}` },
  });
};

export const fileAt = ({ files }: World, path: string) => {
  const file = files.get(path);
  if (!file) throw new Missing(`There is no file ${path}`);
  return file;
};

/*
 * Shows an attachment row for a file already stored, with and without deletion, and for a picture
 * just picked. Stored files go in as attachment, picked ones as file.
 */
import { AttachmentItem } from '../../src/widgets';
import { nothing, type States } from '../exhibit';

const stored = { id: 1, url: '/sandbox/files/homework.txt' };
/**
 * Long enough to strain the 360 width set below.
 */
const longName = 'Домашнее задание по математике и физике на летние каникулы для поступающих в десятый класс.txt';
/**
 * The markup is percent-encoded because its quotes, spaces and angle brackets don't belong in a
 * URL as they are.
 */
const picture = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg"><rect width="99" height="99" fill="teal"/></svg>')}`;

export const size = { width: 360 };

export const states: States = {
  'on the server': <AttachmentItem attachment={{ ...stored, name: longName, mimeType: 'text/plain' }} />,
  'can be deleted': (
    <AttachmentItem attachment={{ ...stored, name: 'Задание.txt', mimeType: 'text/plain' }} onDelete={nothing} />
  ),
  'a picked picture': (
    <AttachmentItem
      file={{ name: 'Задание.svg', mimeType: 'image/svg+xml', imagePreview: picture }}
      onDelete={nothing}
    />
  ),
};

import { toFormName } from './formName';

type Part = { headers: Record<string, string>; name?: string };
type PhoneForm = FormData & { getParts: () => Part[] };

const withPlainName = (part: Part): Part => {
  const { name, headers } = part;
  if (!name) return part;
  const disposition = headers['content-disposition']?.replace(/filename=.*/, () => `filename="${toFormName(name)}"`);
  return { ...part, headers: { ...headers, 'content-disposition': disposition ?? '' } };
};

/** A form to send. The phones' own one writes names of files with percent signs, and so they would stay. */
export const createForm = (): FormData => {
  const form = new FormData() as PhoneForm;
  const getParts = form.getParts.bind(form);
  form.getParts = () => getParts().map(withPlainName);
  return form;
};

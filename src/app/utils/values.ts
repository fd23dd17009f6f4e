import { SITE_URL } from '../config';

let lastId = 0;

export const generateUniqueId = (prefix = 'id') => {
  lastId += 1;
  return `${prefix}-${lastId}-${Math.random().toString(36).slice(2)}`;
};

export const getLessonPaymentUrl = (lessonIds: readonly number[]) =>
  `${SITE_URL}/payments/lessons.aspx?ids=${lessonIds.join(',')}`;

type OrderPrice = { minPrice?: number | null; maxPrice?: number | null; lessonDuration: number };

export const getOrderPriceString = ({ minPrice, maxPrice, lessonDuration }: OrderPrice) => {
  const perLesson = ` ₽ за ${lessonDuration} мин`;
  if (minPrice && maxPrice) return `${minPrice}-${maxPrice}${perLesson}`;
  if (minPrice) return `от ${minPrice}${perLesson}`;
  if (maxPrice) return `до ${maxPrice}${perLesson}`;
  return 'не указана';
};

export const getUrlExtension = (url: string) => (url.split(/[#?]/)[0] ?? '').split('.').at(-1)?.trim() ?? '';

const NUMBER = '\\s*([\\d.]+)\\s*';
const RGBA = new RegExp(`^rgba?\\(${NUMBER},${NUMBER},${NUMBER},${NUMBER}\\)$`);

/** The colour as it looks on white; only "rgba(r, g, b, a)" is understood. */
export const rgbaToHex = (color: string) => {
  const match = RGBA.exec(color);
  if (!match) return undefined;
  const [red = 0, green = 0, blue = 0, alpha = 1] = match.slice(1).map(Number);
  const onWhite = (channel: number) => Math.round(channel * alpha + 255 * (1 - alpha));
  return `#${[red, green, blue].map((channel) => onWhite(channel).toString(16).padStart(2, '0')).join('')}`;
};

export const toggleItemInMap = <Item extends { id: unknown }>(map: ReadonlyMap<Item['id'], Item>, item: Item) => {
  const toggled = new Map(map);
  if (!toggled.delete(item.id)) toggled.set(item.id, item);
  return toggled;
};

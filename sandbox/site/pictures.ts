import { byId } from '../find';
import { fullNameOf, type Person, type World } from '../world';

const svg = (width: number, height: number, color: string, text: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">
  <rect width="100%" height="100%" fill="${color}"/>
  <text x="50%" y="50%" dy="0.35em" text-anchor="middle" font-family="sans-serif" font-size="${height / 6}" fill="#fff">${text}</text>
</svg>`;

const initials = (person: Person) =>
  fullNameOf(person)
    .split(' ')
    .map((name) => name.charAt(0))
    .join('');

/** What stands for the people's photos, the certificates and the homework. */
export const draw = (world: World, path: string) => {
  const personId = /person-(\d+)/.exec(path)?.[1];
  if (personId)
    return svg(400, 400, `hsl(${Number(personId) * 37}, 45%, 45%)`, initials(byId(world.people, Number(personId))));
  return path.includes('certificate') ? svg(600, 400, '#8a6d3b', 'Диплом') : svg(600, 800, '#3b5f8a', 'Задание');
};

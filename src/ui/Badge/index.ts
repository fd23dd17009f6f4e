export { Badge } from './Badge';
export { BadgeWithIcon } from './BadgeWithIcon';
export { Tag } from './Tag';

export { hasKeyboard } from './hasKeyboard';
export { ListRow } from './ListRow';
export { useRowKeys } from './useRowKeys';
